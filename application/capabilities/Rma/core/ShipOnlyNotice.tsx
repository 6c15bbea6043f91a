import { t } from '../../../../base/texts';
import { Text } from '../../../../components/Text';
import { useTheme } from '../../../../components/theme';
import { getListStyles } from '../../../../components/VantorList';
import { RETURN_REASON_TYPES } from './rmaConstants';

interface ShipOnlyNoticeProps {
  readonly lines: readonly { readonly ServiceType: string | null }[];
}

/** If some of the faulty parts need not be returned, this says so. */
export function ShipOnlyNotice({ lines }: ShipOnlyNoticeProps) {
  const styles = getListStyles(useTheme());
  if (lines.every(({ ServiceType }) => ServiceType !== RETURN_REASON_TYPES.SPO)) return null;
  return <Text style={styles.shipOnlyNotificationText}>{t('Commons.ShipOnlyNotification')}</Text>;
}
