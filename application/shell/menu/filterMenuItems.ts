import type { MenuItem } from '../../../base/capabilities/MenuItem';

/** Keeps the entries, at every level, that a user of these groups and this type may see. */
export function filterMenuItems(
  items: readonly MenuItem[],
  userIdmGroups: readonly string[] = [],
  userType?: string,
): readonly MenuItem[] {
  const isVisible = ({ userType: wanted, idmGroups }: MenuItem): boolean => {
    if (wanted && wanted !== 'both' && wanted !== userType) return false;
    if (!idmGroups?.length || idmGroups === 'undefined') return true;
    return userIdmGroups.some((group) => idmGroups.includes(group));
  };
  const filtered = (inner: readonly MenuItem[]) => filterMenuItems(inner, userIdmGroups, userType);

  return items.filter(isVisible).map((entry) => {
    if (entry.subsections?.length) return { ...entry, subsections: filtered(entry.subsections) };
    if (entry.items?.length) return { ...entry, items: filtered(entry.items) };
    return entry;
  });
}
