import { useEffect, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { SearchScreen } from '../../../../components/SearchScreen';
import type { PartSearchActions } from './partSearchActions';
import { COLUMNS_TO_DISPLAY_IN_SEARCH_LIST } from './parts';
import { partSearchSlice } from './slice';

interface PartSearchScreenProps extends ScreenProps {
  readonly actions: PartSearchActions;
  /** Whether the screen says how many parts there are in all. For that, each needs a row of its own. */
  readonly countsAll?: boolean;
}

export function PartSearchScreen({ navigation, actions, countsAll = false }: PartSearchScreenProps) {
  const dispatch = useAppDispatch();
  const { items, results, loading, searchCriteria } = useSlice(partSearchSlice);
  const [closing] = useState(() => new AbortController());
  const [firstCriteria] = useState(() => paramsOf<'PartSearch'>(navigation).searchCriteria);

  useEffect(() => {
    if (firstCriteria) dispatch(actions.onChangeSearchText(firstCriteria));
    void dispatch(actions.fetchDataFromDb(closing.signal));
    return () => {
      closing.abort();
      dispatch(actions.resetStateToInitial());
    };
  }, [dispatch, actions, closing, firstCriteria]);

  return (
    <SearchScreen
      columns={COLUMNS_TO_DISPLAY_IN_SEARCH_LIST}
      found={results}
      total={countsAll ? items.length : undefined}
      loading={loading}
      searchTextValue={searchCriteria}
      onChangeSearchText={(text) => dispatch(actions.onChangeSearchText(text))}
      onPress={(part) => void dispatch(actions.tabItemWithNavigation(part, navigation))}
      onRefresh={() => dispatch(actions.refresh(closing.signal))}
    />
  );
}
