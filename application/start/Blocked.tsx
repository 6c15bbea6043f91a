import { View } from 'react-native';
import { t } from '../../base/texts';
import { Text } from '../../components/Text';
import { useSpoken } from '../../components/Text/spoken';
import { Fonts, themedStyles, useTheme } from '../../components/theme';
import { VantorButton } from '../../components/VantorButton';
import { codeUpdates } from '../../device/codeUpdates';

const getBlockedStyles = themedStyles((colors) => ({
  page: { flex: 1, justifyContent: 'center', padding: 32, gap: 24, backgroundColor: colors.primaryBackground },
  text: { color: colors.text, fontFamily: Fonts.Ondrea, fontSize: 18, lineHeight: 26, textAlign: 'center' },
}));

interface BlockedProps {
  readonly reason: string;
  readonly tryAgain?: () => unknown;
}

/** Replaces every screen when the app cannot continue, or the one screen that cannot be shown. */
export function Blocked({ reason, tryAgain = codeUpdates.restart }: BlockedProps) {
  const styles = getBlockedStyles(useTheme());
  useSpoken(reason);
  return (
    <View style={styles.page}>
      <Text role="alert" style={styles.text}>
        {reason}
      </Text>
      <VantorButton text={t('Commons.TryAgain')} action={tryAgain} />
    </View>
  );
}
