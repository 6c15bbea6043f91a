import { useMemo } from 'react';
import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { useAppSelector } from '../../../base/hooks';
import { visibleItems } from './visibleItems';

const NONE: readonly MenuItem[] = [];

/** What the signed-in user sees of a menu while the active module is the one it is. */
export function useVisibleItems(items: readonly MenuItem[] = NONE): readonly MenuItem[] {
  const { idmGroups, userType } = useAppSelector(({ commonDataState }) => commonDataState.loggedUser);
  const activeModuleId = useAppSelector(({ commonDataState }) => commonDataState.activeModuleId);
  return useMemo(
    () => visibleItems(items, { idmGroups, userType, activeModuleId }),
    [items, activeModuleId, idmGroups, userType],
  );
}
