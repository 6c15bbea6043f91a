import { getDeviceId, getDeviceModel, getOperatingSystem } from '../../../base/utils/deviceInfo';
import { ServiceError, ServiceResponse } from '../../frame/requests/ServiceResponse';
import { callProfile, logger } from './profileRequest';
import type { ModuleInstance, ProfileDevice } from './records';

export const createUserProfileAsync = (signum: string, name: string, email: string) =>
  callProfile({
    method: 'POST',
    path: ['userProfile'],
    body: { signum, name, email, isActive: true, devices: [] },
  });

export function addDeviceAsync(signum: string, pinHash: string) {
  const now = new Date().toISOString();
  const device: ProfileDevice = {
    deviceId: getDeviceId(),
    pin: pinHash,
    osVersion: getOperatingSystem(),
    deviceModel: getDeviceModel(),
    lastInitDate: now,
    lastLogInDate: now,
    modules: [],
  };
  return callProfile({ method: 'POST', path: ['device', signum], body: device });
}

export const removeDeviceAsync = () => callProfile({ method: 'DELETE', path: ['device', getDeviceId()] });

/** With `updateLoginTime` the service also notes that the user has signed in now. */
export const fetchDeviceAsync = (signum: string, updateLoginTime = false) =>
  callProfile<ProfileDevice>({
    askedBy: 'app',
    path: ['device', signum, getDeviceId()],
    headers: { update_login_time: String(updateLoginTime) },
  });

export const fetchModuleInstancesAsync = (signum: string) =>
  callProfile<readonly ModuleInstance[]>({ askedBy: 'app', path: ['moduleInstance', signum, getDeviceId()] });

export const addModuleInstancesAsync = (modules: readonly { readonly id: string }[], signum: string) =>
  callProfile({
    askedBy: 'app',
    method: 'POST',
    path: ['moduleInstance', signum, getDeviceId()],
    body: { modules: modules.map(({ id }) => ({ module: id })) },
  });

export async function removeModuleInstanceAsync({ module }: ModuleInstance, signum: string) {
  if (!module?.id) {
    const text = 'A module instance without a module cannot be removed';
    logger.warn(text);
    return new ServiceResponse(false, undefined, new ServiceError(undefined, text));
  }
  return callProfile({
    askedBy: 'app',
    method: 'DELETE',
    path: ['moduleInstance', signum, getDeviceId(), module.id],
  });
}
