import type { MenuContribution, MenuItem } from '../../../base/capabilities/MenuItem';
import { getRoutes } from '../../../base/capabilities/routeRegistry';
import { t } from '../../../base/texts';

/** A route. Its title in the menu is that of the screen, unless a key for another one is given. */
type SectionEntry = string | readonly [routeName: string, titleKey: string];

interface MenuSection {
  readonly VantorGuid: string;
  readonly sectionName: string;
  /** Title and description are keys of texts. */
  readonly title: string;
  readonly description: string;
  readonly icon: string;
  readonly color: string;
  /** The screen that the section opens. Without it, the section opens a list of its entries. */
  readonly routeName?: string;
  readonly entries: readonly SectionEntry[];
}

function entryOf(entry: SectionEntry): MenuItem {
  const [routeName, titleKey] = typeof entry === 'string' ? [entry] : entry;
  const title = titleKey ? t(titleKey) : getRoutes()[routeName]?.screen.SCREEN_TITLE?.();
  return { title: title ?? routeName, routeName };
}

/** Builds the section of a business capability: one tile on the home screen, and the same in the drawer. */
export function menuSection(section: MenuSection): MenuContribution {
  const { VantorGuid, sectionName, title, description, icon, color, routeName, entries } = section;
  const build = (): readonly MenuItem[] => [
    {
      VantorGuid,
      sectionName,
      sectionTitle: t(title),
      sectionDescription: t(description),
      sectionIcon: icon,
      sectionAccentColor: color,
      ...(routeName ? { routeName } : { routeName: 'MenuSubsection', params: { vantorGuid: VantorGuid } }),
      subsections: entries.map(entryOf),
      modules: 'business',
    },
  ];
  return { tiles: build, drawer: build };
}
