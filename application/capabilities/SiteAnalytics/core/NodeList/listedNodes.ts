interface Wanted {
  readonly nodes: readonly string[];
  readonly favourites: readonly string[];
  readonly onlyFavourites: boolean;
}

/** First the favourites in their own order, then the others as they came. Or only the favourites. */
export function listedNodes({ nodes, favourites, onlyFavourites }: Wanted): readonly string[] {
  if (onlyFavourites) return favourites;
  const offered = new Set(nodes);
  const marked = new Set(favourites);
  return [...favourites.filter((node) => offered.has(node)), ...nodes.filter((node) => !marked.has(node))];
}
