import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { DEFAULT_APPLICATION_ID } from '../../data/modules';
import { filterMenuItems } from './filterMenuItems';

interface Onlooker {
  readonly idmGroups?: readonly string[];
  readonly userType?: string;
  readonly activeModuleId: string;
}

/** The part of a menu that this user sees, in this module. */
export function visibleItems(
  items: readonly MenuItem[],
  { idmGroups, userType, activeModuleId }: Onlooker,
): readonly MenuItem[] {
  const isDefault = activeModuleId === DEFAULT_APPLICATION_ID;
  const ofModule = isDefault ? items.filter(({ modules }) => !modules) : items;
  return filterMenuItems(ofModule, idmGroups, userType);
}
