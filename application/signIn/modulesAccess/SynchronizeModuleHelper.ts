import { Logger } from '../../../base/log/Logger';
import type { ModuleDeployment } from '../../../base/session';
import { Dispatcher } from '../../data/dispatcher';
import { deleteDbIfExist } from '../../data/download';
import {
  type AccessChanges,
  type AvailableApplication,
  CodePushService,
  fetchUserModules,
  getActiveModuleId,
  removeStoredApplications,
  saveApplications,
} from '../../data/modules';
import type { Asker } from '../../frame/requests/Request';
import { noteUser } from '../../frame/session/signedInUser';
import { noteRegistrationDue, registerInstancesIfDue } from './instanceRegistration';

const logger = new Logger('SynchronizeModuleHelper');

/** How the user's modules have changed since the last look. "Removed" includes those that another module turned off. */
export interface ModulesAccess {
  readonly selectedModuleRemoved: boolean;
  readonly activeModuleRemoved: boolean;
  readonly modulesRemoved: boolean;
  readonly modulesAdded: boolean;
  /** Keys of texts. */
  readonly errors: readonly string[];
}

export interface AccessQuestion {
  readonly signum: string;
  readonly askedBy?: Asker;
  /** The key of a deployment that the caller is about to use. */
  readonly selectedDeployment?: string;
  /** The modules that the user may use now, if the caller has already asked the server. */
  readonly granted?: ReturnType<typeof fetchUserModules>;
}

const UNCHANGED: ModulesAccess = {
  selectedModuleRemoved: false,
  activeModuleRemoved: false,
  modulesRemoved: false,
  modulesAdded: false,
  errors: [],
};

const UNABLE = { errors: ['CodePush.SynchronizeApplicationsError'] };

const deploymentsOf = (modules: readonly AvailableApplication[]): ModuleDeployment[] =>
  modules.flatMap(({ deployments = [] }) => deployments);

async function describe(changes: AccessChanges, selectedDeployment: string | undefined): Promise<ModulesAccess> {
  const gone = [...changes.accessRemoved, ...changes.moduleDisabled];
  const activeId = gone.length > 0 ? await getActiveModuleId() : undefined;
  return {
    selectedModuleRemoved:
      Boolean(selectedDeployment) && deploymentsOf(gone).some(({ key }) => key === selectedDeployment),
    activeModuleRemoved: gone.some(({ id }) => id === activeId),
    modulesRemoved: gone.length > 0,
    modulesAdded: changes.accessGranted.length + changes.moduleEnabled.length > 0,
    errors: [],
  };
}

async function tellServer(signum: string): Promise<void> {
  try {
    await registerInstancesIfDue(signum);
  } catch (error) {
    // The registration stays due. Delete the databases all the same: no record leads to them any more.
    logger.error(error);
  }
}

async function takeOffPhone(signum: string, modules: readonly AvailableApplication[]): Promise<void> {
  const ids = modules.map(({ id }) => id);
  await CodePushService.removeDeployments(deploymentsOf(modules));
  await noteRegistrationDue(signum);
  await removeStoredApplications(ids);
  await tellServer(signum);
  await Dispatcher.removeHidden(signum, ids).catch((error) => logger.warn(error));
  for (const id of ids) {
    try {
      await deleteDbIfExist(signum, id);
    } catch (error) {
      logger.warn(error);
    }
  }
}

/** Stores new modules on the phone and removes those that the user may no longer use. Never fails. */
export async function SynchronizeModuleHelper(question: AccessQuestion): Promise<ModulesAccess> {
  const { signum, askedBy, selectedDeployment, granted } = question;
  let access = UNCHANGED;
  const isTheirs = noteUser();
  try {
    const modules = await (granted ?? fetchUserModules(askedBy));
    // By another user's list, whoever has signed in meanwhile would lose their modules.
    if (!isTheirs()) return access;
    if (!modules) return { ...access, ...UNABLE };
    const changes = await saveApplications(modules);
    access = await describe(changes, selectedDeployment);
    if (changes.accessRemoved.length > 0) await takeOffPhone(signum, changes.accessRemoved);
    else await tellServer(signum);
    return access;
  } catch (error) {
    logger.error(error);
    return { ...access, ...UNABLE };
  }
}
