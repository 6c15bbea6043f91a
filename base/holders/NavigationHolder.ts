import type { Navigation } from '../navigation';

let held: Navigation | undefined;

export const setNavigation = (navigation: Navigation) => {
  held = navigation;
};

/** Missing until the loading screen has started. */
export const getNavigation = (): Navigation | undefined => held;
