import { useMemo } from 'react';
import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { useAppSelector } from '../../../base/hooks';
import { visibleItems } from './visibleItems';

const NONE: readonly MenuItem[] = [];

/** The part of a menu that the signed-in user sees, in the active module. */
export function useVisibleItems(items: readonly MenuItem[] = NONE): readonly MenuItem[] {
  const { idmGroups, userType } = useAppSelector(({ commonDataState }) => commonDataState.loggedUser);
  const activeModuleId = useAppSelector(({ commonDataState }) => commonDataState.activeModuleId);
  return useMemo(
    () => visibleItems(items, { idmGroups, userType, activeModuleId }),
    [items, activeModuleId, idmGroups, userType],
  );
}
