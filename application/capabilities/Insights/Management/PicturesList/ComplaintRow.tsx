import { View } from 'react-native';
import { t } from '../../../../../base/texts';
import { Text } from '../../../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../../../components/theme';
import { RowAction } from '../core/table';

export interface ShownComplaint {
  readonly itemUniqueKey: number;
  readonly complaintId: string;
  readonly serialNumber: string;
  /** "MM/YYYY" */
  readonly receiveDate: string;
  readonly hasPictures: boolean;
}

const getStyles = themedStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 6 },
  values: { flex: 1, gap: 4 },
  label: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 20, color: colors.text },
  value: { fontFamily: Fonts.OndreaBold },
}));

interface ComplaintRowProps {
  readonly complaint: ShownComplaint;
  readonly onShowPictures: (complaintId: string) => void;
}

/** One returned unit. */
export function ComplaintRow({ complaint, onShowPictures }: ComplaintRowProps) {
  const styles = getStyles(useTheme());
  const { complaintId, serialNumber, receiveDate, hasPictures } = complaint;
  const values = { ReceiveDate: receiveDate, SerialNumber: serialNumber };
  return (
    <View style={styles.row}>
      <View style={styles.values}>
        {Object.entries(values).map(([key, value]) => (
          <Text key={key} style={styles.label}>
            {`${t(`ManagementCockpit.PicturesList.${key}`)}: `}
            <Text style={styles.value}>{value}</Text>
          </Text>
        ))}
      </View>
      <RowAction
        icon="camera-photo"
        label={t('ManagementCockpit.HwReturnInsights.Pictures', { product: serialNumber })}
        disabled={!hasPictures}
        onPress={() => onShowPictures(complaintId)}
      />
    </View>
  );
}
