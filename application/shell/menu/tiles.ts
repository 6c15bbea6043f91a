import type { MenuItem } from '../../../base/capabilities/MenuItem';

/** Subsections with a tile of their own replace the tile of the entry. */
function tilesOf(entry: MenuItem): readonly MenuItem[] {
  const { subsections = [], sectionAccentColor, sectionIcon } = entry;
  const own = subsections.filter(({ mainScreen, routeName }) => mainScreen && routeName);
  if (!own.length) return [entry];
  return own.map(({ title, routeName, params }) => ({
    sectionTitle: title,
    routeName,
    params,
    sectionAccentColor,
    sectionIcon,
  }));
}

export interface TileRow {
  readonly key: string;
  readonly items: readonly MenuItem[];
}

export function buildTileRows(menuItems: readonly MenuItem[], perRow: number): readonly TileRow[] {
  const tiles = menuItems.flatMap(tilesOf);
  return Array.from({ length: Math.ceil(tiles.length / perRow) }, (_, row) => {
    const items = tiles.slice(row * perRow, (row + 1) * perRow);
    return { items, key: items.map(({ sectionTitle }) => `_${sectionTitle}`).join('') };
  });
}
