import { View } from 'react-native';
import { t } from '../../../../../base/texts';
import { Text } from '../../../../../components/Text';
import { useSpoken } from '../../../../../components/Text/spoken';
import { Fonts, type ThemeName, themedStyles, useTheme } from '../../../../../components/theme';

export const getNoResultFoundStyles = themedStyles((colors) => ({
  view: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 30 },
  text: { textAlign: 'center', color: colors.text, fontFamily: Fonts.Ondrea },
}));

interface NoticeProps {
  readonly theme?: ThemeName;
  readonly text: string;
}

/** A sentence about the table, above it or in its place. */
export function TableNotice({ theme, text }: NoticeProps) {
  const styles = getNoResultFoundStyles(useTheme(theme));
  const spoken = useSpoken(text);
  return (
    <View style={styles.view} {...spoken}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

export const NoResultsFound = ({ theme }: Pick<NoticeProps, 'theme'>) => (
  <TableNotice theme={theme} text={t('Commons.NoResultWereFound')} />
);
