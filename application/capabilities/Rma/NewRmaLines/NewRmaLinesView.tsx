import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { Text } from '../../../../components/Text';
import { useTheme } from '../../../../components/theme';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { getListStyles, VantorList } from '../../../../components/VantorList';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { getFsmUserAsync } from '../core/RmaManager';
import { RETURN_REASON_TYPES, RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { confirmOversized } from '../NewRma/order';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { deleteLine, openLineForm, orderLines, renderLines } from './actions';
import { COLUMNS, rowOf } from './rows';
import { newRmaLinesSlice } from './slice';

const FIELDS = Object.keys(COLUMNS);
const keyOf = ({ Id }: RmaLine) => String(Id);

export default function NewRmaLinesView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const styles = getListStyles(useTheme());
  const { RmaLines, isBussy } = useSlice(newRmaLinesSlice);
  const [{ rmaLines }] = useState(navigation.state.params);
  const [region, setRegion] = useState<string>();

  // Before anything is painted: the list may still hold the lines of its last opening.
  useLayoutEffect(() => {
    dispatch(renderLines(rmaLines));
  }, [dispatch, rmaLines]);
  useEffect(() => {
    void getFsmUserAsync().then((user) => setRegion(user.region));
  }, []);

  const rows = useMemo(() => RmaLines.map((line) => rowOf(line, region)), [RmaLines, region]);
  const headers = useMemo(() => Object.fromEntries(FIELDS.map((field) => [field, t(COLUMNS[field] ?? '')])), []);
  const isShipOnly = RmaLines.some(({ ServiceType }) => ServiceType === RETURN_REASON_TYPES.SPO);
  return (
    <>
      {rows.length === 0 ? (
        <View style={styles.noResultsInfo}>
          <Text style={styles.noResultsInfoText}>{t('Commons.NoResultWereFound')}</Text>
        </View>
      ) : (
        <VantorList
          data={rows}
          keyExtractor={keyOf}
          propertiesArray={FIELDS}
          propertiesNames={headers}
          columnizeThreshold={FIELDS.length}
          editAction={(line) => dispatch(openLineForm(navigation, line))}
          deleteAction={(line) => dispatch(deleteLine(line, navigation))}
          ListHeaderComponent={
            isShipOnly ? <Text style={styles.shipOnlyNotificationText}>{t('Commons.ShipOnlyNotification')}</Text> : null
          }
        />
      )}
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('NewRma.AuthorizeLines')}
          disabled={isBussy}
          action={() => dispatch(openLineForm(navigation))}
        />
        <VantorFooterButton
          primary
          text={t('NewRma.OrderRMA')}
          disabled={RmaLines.length === 0 || isBussy}
          trackingCategory={RMA_EVENT_CATEGORY}
          action={() => confirmOversized(RmaLines, () => dispatch(orderLines(navigation)))}
        />
      </VantorStyledFooter>
      <LoadingOverlay loading={isBussy} />
    </>
  );
}
