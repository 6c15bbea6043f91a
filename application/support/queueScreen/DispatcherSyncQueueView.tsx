import { useCallback } from 'react';
import { useSlice } from '../../../base/hooks';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../components/theme';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorList } from '../../../components/VantorList';
import { VantorNoDataInformation } from '../../../components/VantorNoDataInformation';
import { VantorStyledContainer } from '../../../components/VantorStyledContainer';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { useLoad, useOpening } from '../../frame/slices/useOpening';
import { askToClear, clearSyncQueue, forget, reload } from './actions';
import { dispatcherSyncQueueSlice, type ListedOperation } from './slice';

const HEADERS = {
  formId: 'Form Id',
  'content.region': 'Region',
  'content.placeId': 'Place Id',
  'content.requestContact.firstName': 'Contact First Name',
  'content.requestContact.lastName': 'Contact Last Name',
  op_status: 'Sync Status',
  op_timestamp: 'Created',
  op_refusal: 'Reason',
};
const COLUMNS = Object.keys(HEADERS);

const getTextStyles = themedStyles((colors) => ({
  status: { color: colors.text, fontFamily: Fonts.OndreaBold, fontSize: 16, marginVertical: 10, marginHorizontal: 16 },
}));

const keyOf = ({ _id }: ListedOperation) => _id;

/** Lists every change by the user that the phone still keeps, with what became of it. */
export default function DispatcherSyncQueueView() {
  const dispatch = useOpening(dispatcherSyncQueueSlice, forget);
  const { elements, Loading, syncStatus } = useSlice(dispatcherSyncQueueSlice);
  const read = useCallback(() => void dispatch(reload()), [dispatch]);
  useLoad(read);
  return (
    <>
      <VantorStyledContainer style={{ padding: 0 }}>
        <Text style={getTextStyles(useTheme()).status}>{`Sync status: ${syncStatus}`}</Text>
        <VantorList
          data={elements}
          keyExtractor={keyOf}
          propertiesArray={COLUMNS}
          propertiesNames={HEADERS}
          columnizeThreshold={COLUMNS.length}
          refreshing={Loading}
          onRefresh={read}
          ListEmptyComponent={
            Loading ? undefined : <VantorNoDataInformation customWarning={t('DispatcherSyncQueue.Empty')} />
          }
        />
      </VantorStyledContainer>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('DispatcherSyncQueue.Clear')}
          disabled={Loading}
          action={() => dispatch(askToClear())}
        />
        <VantorFooterButton
          text={t('DispatcherSyncQueue.ClearProcessed')}
          disabled={Loading}
          action={() => dispatch(clearSyncQueue(false))}
        />
      </VantorStyledFooter>
    </>
  );
}
