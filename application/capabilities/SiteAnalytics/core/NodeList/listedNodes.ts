interface Wanted {
  readonly nodes: readonly string[];
  readonly favourites: readonly string[];
  readonly onlyFavourites: boolean;
}

/** The favourites first, in their own order, then the others as they came; or the favourites alone. */
export function listedNodes({ nodes, favourites, onlyFavourites }: Wanted): readonly string[] {
  if (onlyFavourites) return favourites;
  const offered = new Set(nodes);
  const marked = new Set(favourites);
  return [...favourites.filter((node) => offered.has(node)), ...nodes.filter((node) => !marked.has(node))];
}
