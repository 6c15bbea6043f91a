import type { MenuItem } from '../../../base/capabilities/MenuItem';

let getItems = (): readonly MenuItem[] => [];

/** The menu stands above this room, so it tells by this what the user sees of it. */
export const tellMenuItems = (get: () => readonly MenuItem[]): void => {
  getItems = get;
};

const appsIn = (items: readonly MenuItem[]): string[] =>
  items.flatMap(({ routeType, app, subsections = [] }) => [
    ...(routeType === 'APP' && app ? [app] : []),
    ...appsIn(subsections),
  ]);

/** The catalogue ids of the companion apps that the menu names, each once. */
export const menuAppIds = (): readonly string[] => [...new Set(appsIn(getItems()))];
