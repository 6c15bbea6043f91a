import { useCallback, useMemo } from 'react';
import { ABOVE_FOOTER, useScrollToTop } from '../../../../../components/ScrollToTopButton/useScrollToTop';
import { type SearchColumns, SearchScreen, useSearch } from '../../../../../components/SearchScreen';
import { listedNodes } from './listedNodes';
import { NodeRow } from './NodeRow';

interface ListedNode {
  readonly itemUniqueKey: string;
  readonly enodeB: string;
}

interface NodeListProps {
  readonly nodes: readonly string[];
  readonly favourites: readonly string[];
  readonly onlyFavourites: boolean;
  readonly loading: number;
  /** The chosen nodes, if the user can choose several. Each row then has a box. */
  readonly selected?: readonly string[];
  readonly onPress: (node: string) => void;
  readonly onPressStar: (node: string, isFavourite: boolean) => void;
}

const COLUMNS: SearchColumns<ListedNode> = { enodeB: 'Commons.Name' };

/** A customer's nodes to choose from, with a search field and a star for each. */
export function NodeList({
  nodes,
  favourites,
  onlyFavourites,
  selected,
  onPress,
  onPressStar,
  loading,
}: NodeListProps) {
  const rows = useMemo(
    () =>
      listedNodes({ nodes, favourites, onlyFavourites }).map(
        (enodeB): ListedNode => ({ itemUniqueKey: enodeB, enodeB }),
      ),
    [nodes, favourites, onlyFavourites],
  );
  const search = useSearch(rows, COLUMNS);
  const marked = useMemo(() => new Set(favourites), [favourites]);
  const checked = useMemo(() => selected && new Set(selected), [selected]);
  const draw = useCallback(
    ({ enodeB }: ListedNode) => (
      <NodeRow
        node={enodeB}
        isFavourite={marked.has(enodeB)}
        isChecked={checked?.has(enodeB)}
        onPress={onPress}
        onPressStar={onPressStar}
      />
    ),
    [marked, checked, onPress, onPressStar],
  );
  const { list, button } = useScrollToTop<ListedNode>(selected ? ABOVE_FOOTER : undefined);
  return (
    <>
      <SearchScreen {...search} loading={loading} customElementRenderer={draw} {...list} />
      {button}
    </>
  );
}
