import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { getMainMenuItems, getMenuItems } from '../menu/mainMenu';

/** The route parameters that name a section of the menu, and perhaps one of its subsections. */
export interface MenuSubsectionParams {
  /** The position in the list of all tiles, followed by all entries of the drawer. */
  readonly menuIndex?: number;
  readonly vantorGuid?: string;
  readonly sectionName?: string;
  readonly submenuIndex?: number;
}

function getSelectedMenuItem({ menuIndex, vantorGuid, sectionName }: MenuSubsectionParams): MenuItem | undefined {
  const entries = [...getMainMenuItems(), ...getMenuItems()];
  if (menuIndex !== undefined) return entries[menuIndex];
  return entries.find((entry) =>
    entry.VantorGuid && vantorGuid
      ? entry.VantorGuid === vantorGuid
      : sectionName !== undefined && entry.sectionName === sectionName,
  );
}

/** The section that the parameters name, with its title. Nothing when the menu has no such section. */
export function getSelectedSection(params: MenuSubsectionParams): MenuItem | undefined {
  if (!Object.keys(params).length) return undefined;
  const entry = getSelectedMenuItem(params);
  const { submenuIndex } = params;
  const section = submenuIndex === undefined ? entry : entry?.subsections?.[submenuIndex];
  return section && { ...section, title: section.title || section.sectionTitle };
}
