import { expect, test } from 'vitest';
import { VantorComponents } from '.';
import { setShellParts } from './shellParts';

test("the kit offers the main shell's parts once the shell has registered them", () => {
  expect(() => VantorComponents.VantorDrawerMenuContainer).toThrow('main shell');
  const Part = () => null;
  const styles = () => ({});
  setShellParts({
    MenuTilesContainer: Part,
    MenuSubsectionContainer: Part,
    DrawerMenuContainer: Part,
    BackButton: Part,
    getMenuTilesContainerStyles: styles,
    getMenuSubsectionContainerStyles: styles,
  });
  expect(VantorComponents.VantorDrawerMenuContainer).toBe(Part);
  expect(VantorComponents.VantorStyles.getMenuTilesContainerStyles).toBe(styles);
  expect(Object.entries(VantorComponents).filter(([, part]) => !part)).toEqual([]);
});
