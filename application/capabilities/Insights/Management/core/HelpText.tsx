import { View } from 'react-native';
import { t } from '../../../../../base/texts';
import { CustomModal } from '../../../../../components/ModalWindow';
import { Text } from '../../../../../components/Text';
import { Fonts, getTheme, themedStyles } from '../../../../../components/theme';

export const getHelpTextStyles = themedStyles((colors) => ({
  label: { color: colors.text, fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 21, marginBottom: 10 },
  text: { color: colors.text, fontFamily: Fonts.Ondrea, fontSize: 14, lineHeight: 20 },
  list: { marginTop: 10 },
  listItem: { paddingBottom: 10 },
}));

interface Help {
  readonly labels: readonly string[];
  readonly list?: readonly string[];
}

const commons = (key: string) => t(`ManagementCockpit.Commons.${key}`);

function HelpText({ labels, list = [] }: Help) {
  const styles = getHelpTextStyles(getTheme());
  return (
    <View>
      {labels.map((key) => (
        <Text key={key} style={styles.label}>
          {commons(key)}
        </Text>
      ))}
      <View style={styles.list}>
        {list.map((key) => (
          <Text key={key} style={[styles.text, styles.listItem]}>
            {commons(key)}
          </Text>
        ))}
      </View>
    </View>
  );
}

/** Explains a part of a report. The reports share these texts. */
export const showHelp = (title: string, { labels, list }: Help): void =>
  CustomModal({ title: commons(title), content: () => <HelpText labels={labels} list={list} /> });

export const REPAIR_ACTIONS_HELP = [
  'RepairActionNoInfoHelpText',
  'RepairActionScrapHelpText',
  'RepairActionRepairedHelpText',
  'RepairActionNffHelpText',
];
export const RATES_HELP = ['RepairActionScrapRateHelpText', 'RepairActionNffRateHelpText'];
