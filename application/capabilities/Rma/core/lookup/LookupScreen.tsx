import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import type { ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { useEachShowing } from '../../../../../base/useEachShowing';
import { SearchScreen } from '../../../../../components/SearchScreen';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import type { VantorListProps } from '../../../../../components/VantorList';
import { VantorStyledFooter } from '../../../../../components/VantorStyledFooter';
import { useOpening } from '../../../../frame/slices/useOpening';
import { fetchDataFromDb, type Lookup, onChangeSearchText, tabItemWithNavigation } from './lookup';

interface LookupScreenProps<Item extends object>
  extends ScreenProps,
    Pick<VantorListProps<Item>, 'showCheckboxes' | 'onPressCheckbox' | 'onLongPress'> {
  readonly lookup: Lookup<Item>;
}

export function LookupScreen<Item extends object>({ navigation, lookup, ...marks }: LookupScreenProps<Item>) {
  const dispatch = useOpening(lookup.slice, lookup.clear);
  // `dispatch` ends with this screen. A choice must get through while the screen closes.
  const choose = useAppDispatch();
  const { items, results, searchCriteria, loading } = useSlice(lookup.slice);
  const load = () => void dispatch(fetchDataFromDb(lookup));
  useEachShowing(navigation, load);

  return (
    <>
      <SearchScreen
        {...marks}
        columns={lookup.columns}
        found={results}
        total={items.length}
        loading={loading}
        searchTextValue={searchCriteria}
        onChangeSearchText={(text) => dispatch(onChangeSearchText(lookup, text))}
        onPress={(item) => choose(tabItemWithNavigation(lookup, item, navigation))}
        onRefresh={load}
      />
      {lookup.openForm && (
        <VantorStyledFooter>
          <VantorFooterButton
            primary
            text={t('Commons.New')}
            disabled={loading > 0}
            action={() => lookup.openForm?.(navigation)}
          />
        </VantorStyledFooter>
      )}
    </>
  );
}
