import { useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { trackEvent } from '../../../../base/statistics';
import { SearchScreen } from '../../../../components/SearchScreen';
import { CommonColors } from '../../../../components/theme';
import { VantorPlusBubleButton } from '../../../../components/VantorPlusBubleButton';
import { useRowsOfNow } from '../../../data/rowsOfNow';
import { useOpening } from '../../../frame/slices/useOpening';
import { REQUEST_STATUS, RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { useListSync } from '../onDemandSync/useListSync';
import { fetchDataFromDb, onChangeSearchText } from './actions';
import { COLUMNS_TO_DISPLAY_IN_SEARCH_LIST, type RmaSearchRow } from './rows';
import { myRmasSlice } from './slice';

const alert = { color: CommonColors.errorRed };
const formattedValues = {
  StatusColumn: { trigger: (status: unknown) => status === REQUEST_STATUS.Error, style: alert },
  DueDate: { trigger: (_: unknown, { formatted }: RmaSearchRow) => formatted, style: alert },
};

export default function MyRmasView({ navigation }: ScreenProps) {
  const dispatch = useOpening(myRmasSlice, myRmasSlice.actions.RESET_STATE);
  const { items, results, loading, searchTextValue } = useSlice(myRmasSlice);
  const synchronise = useListSync();
  useRowsOfNow(navigation, myRmasSlice, () => dispatch(fetchDataFromDb()));

  const open = ({ RmaNumberColumn: requestId, CorrelationId: correlationId }: RmaSearchRow) =>
    navigation.navigate('DetailsRma', {
      requestId,
      correlationId,
      menuSubsectionParams: paramsOf<'RmaSearch'>(navigation).menuSubsectionParams,
    });
  const refresh = () => {
    trackEvent({ category: RMA_EVENT_CATEGORY, action: 'Pull to refresh' });
    synchronise();
  };
  const add = () => {
    trackEvent({ category: RMA_EVENT_CATEGORY, action: 'Bubble button pressed', label: 'Create RMA' });
    navigation.navigate('NewRma');
  };

  return (
    <>
      <SearchScreen
        columns={COLUMNS_TO_DISPLAY_IN_SEARCH_LIST}
        found={results}
        total={items.length}
        loading={loading}
        formattedValues={formattedValues}
        searchTextValue={searchTextValue}
        onChangeSearchText={(text) => dispatch(onChangeSearchText(text))}
        onPress={open}
        onRefresh={refresh}
      />
      <VantorPlusBubleButton visible={loading === 0} onPress={add} />
    </>
  );
}
