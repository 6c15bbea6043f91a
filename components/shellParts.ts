import type { ComponentType } from 'react';
import type { StyleTable, ThemeName } from './theme';

// biome-ignore lint/suspicious/noExplicitAny: the main shell knows the properties of its parts.
type Part = ComponentType<any>;

/** Parts that screens get from the kit, though the main shell draws them. */
export interface ShellParts {
  readonly MenuTilesContainer: Part;
  readonly MenuSubsectionContainer: Part;
  readonly DrawerMenuContainer: Part;
  readonly BackButton: Part;
  readonly getMenuTilesContainerStyles: (theme: ThemeName) => StyleTable;
  readonly getMenuSubsectionContainerStyles: (theme: ThemeName) => StyleTable;
}

let registered: ShellParts | undefined;

/** Start-up calls this before the first screen opens. */
export const setShellParts = (parts: ShellParts): void => {
  registered = parts;
};

export function getShellParts(): ShellParts {
  if (!registered) throw new Error('The main shell has not registered its parts yet.');
  return registered;
}
