import { useMemo } from 'react';
import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { useAppSelector } from '../../../base/hooks';
import { DEFAULT_APPLICATION_ID } from '../../data/modules';
import { filterMenuItems } from './filterMenuItems';

const NONE: readonly MenuItem[] = [];

/** What the signed-in user sees of a menu while the active module is the one it is. */
export function useVisibleItems(items: readonly MenuItem[] = NONE): readonly MenuItem[] {
  const { idmGroups, userType } = useAppSelector(({ commonDataState }) => commonDataState.loggedUser);
  const isDefault = useAppSelector(({ commonDataState }) => commonDataState.activeModuleId === DEFAULT_APPLICATION_ID);
  return useMemo(() => {
    const ofModule = isDefault ? items.filter(({ modules }) => !modules) : items;
    return filterMenuItems(ofModule, idmGroups, userType);
  }, [items, isDefault, idmGroups, userType]);
}
