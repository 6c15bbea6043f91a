import type { MenuItem } from '../../../base/capabilities/MenuItem';

let getItems = (): readonly MenuItem[] => [];

/** This room may not import the menu. So at the start the menu hands over a way to read its items. */
export const tellMenuItems = (get: () => readonly MenuItem[]): void => {
  getItems = get;
};

const appsIn = (items: readonly MenuItem[]): string[] =>
  items.flatMap(({ routeType, app, subsections = [] }) => [
    ...(routeType === 'APP' && app ? [app] : []),
    ...appsIn(subsections),
  ]);

/** The ids of the companion apps in the menu, each once. */
export const menuAppIds = (): readonly string[] => [...new Set(appsIn(getItems()))];
