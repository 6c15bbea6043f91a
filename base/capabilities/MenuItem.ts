import type { Navigation } from '../navigation';

/** What a press opens. In this field and the next three, the empty text and "undefined" count as absent. */
export type MenuRouteType = 'VIEW' | 'URL' | 'EXTERNAL_BROWSER' | 'APP' | '' | 'undefined';

/** One entry of the menu: a section (a tile, or a row of the drawer), a subsection in it, or an item in that. */
export interface MenuItem {
  /** Tests and screen readers find the entry by this name, and a subsection screen its section. */
  readonly VantorGuid?: string;
  readonly sectionName?: string;
  readonly sectionTitle?: string;
  /** Subsections and items have this in place of `sectionTitle`. */
  readonly title?: string;
  readonly sectionDescription?: string;
  readonly sectionIcon?: string;
  readonly sectionAccentColor?: string;
  readonly sectionGradientColors?: string;
  readonly routeName?: string;
  readonly params?: object;
  readonly routeType?: MenuRouteType;
  readonly url?: string;
  /** The id of the companion app that the entry launches. */
  readonly app?: string;
  readonly supportedOs?: 'both' | 'android' | 'ios' | '' | 'undefined';
  /** A press in the drawer runs this and does nothing else. */
  readonly routeAction?: (navigation: Navigation) => void;
  readonly subsections?: readonly MenuItem[];
  readonly items?: readonly MenuItem[];
  /** This subsection has a tile of its own on the home screen. */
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

/** What a capability adds to the menu. It is built when the menu is first shown, since the texts are there by then. */
export interface MenuContribution {
  readonly tiles?: () => readonly MenuItem[];
  readonly drawer?: () => readonly MenuItem[];
  /** Behind the core's entries. Without it, in front of them. */
  readonly place?: 'behind';
}
