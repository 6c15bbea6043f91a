import type { Navigation, RouteParams } from '../navigation';

/** How a press is carried out. The empty text and "undefined" count as absent, in the next three fields as well. */
export type MenuRouteType = 'VIEW' | 'URL' | 'EXTERNAL_BROWSER' | 'APP' | '' | 'undefined';

/** One entry of the menu: a section (a tile, or a row of the drawer), a subsection in it, or an item in that. */
export interface MenuItem {
  /** Names the entry for tests and screen readers; a subsection screen finds its section by it. */
  readonly VantorGuid?: string;
  readonly sectionName?: string;
  readonly sectionTitle?: string;
  /** What subsections and items have in place of `sectionTitle`. */
  readonly title?: string;
  readonly sectionDescription?: string;
  readonly sectionIcon?: string;
  readonly sectionAccentColor?: string;
  readonly sectionGradientColors?: string;
  readonly routeName?: string;
  readonly params?: RouteParams;
  readonly routeType?: MenuRouteType;
  readonly url?: string;
  /** The id of the companion app that the entry launches. */
  readonly app?: string;
  readonly supportedOs?: 'both' | 'android' | 'ios' | '' | 'undefined';
  /** Run by a press in the drawer in place of everything else. */
  readonly routeAction?: (navigation: Navigation) => void;
  readonly subsections?: readonly MenuItem[];
  readonly items?: readonly MenuItem[];
  /** A subsection with a tile of its own on the home screen. */
  readonly mainScreen?: boolean;
  /** The drawer shows the section without its subsections. */
  readonly hideSubItems?: boolean;
  readonly showSubItemsAsTiles?: boolean;
  /** Only members of one of these groups see the entry. */
  readonly idmGroups?: readonly string[] | '' | 'undefined';
  /** "both", "internal" or "external". */
  readonly userType?: string;
  /** Hidden while the default module is active. Entries without it come with every module. */
  readonly modules?: 'business';
}

export interface MenuHeaderItem {
  readonly title: string;
  readonly icon: string;
}

/** What a capability adds to the menu. It is built when the menu is first shown, when the texts are there. */
export interface MenuContribution {
  readonly tiles?: () => readonly MenuItem[];
  readonly drawer?: () => readonly MenuItem[];
  /** Behind the core's entries; in front of them when not given. */
  readonly place?: 'behind';
}
