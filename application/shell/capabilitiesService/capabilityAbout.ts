import { getMainMenuItems } from '../menu/mainMenu';
import { CapabilitiesService } from './CapabilitiesService';
import { getUserIdmGroups } from './userGetters';

/** Finds the capability that a feedback is about in the user's menu. If there is none, the form chooses one. */
export function capabilityAbout(keyword: string): string | undefined {
  const groups = getUserIdmGroups() ?? [];
  const { payload } = CapabilitiesService.getCapabilityByKeyword(keyword, getMainMenuItems(), groups);
  return typeof payload === 'string' ? payload : undefined;
}
