import { View } from 'react-native';
import { VantorIcon } from '../../../components/Icons';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchables';
import { Colors, Fonts, type ThemeName, themedStyles, withTheme } from '../../../components/theme';

export const getAboutPageStyles = themedStyles((colors) => {
  const text = { fontFamily: Fonts.Ondrea, fontSize: 16, textAlign: 'center', color: colors.text } as const;
  return {
    column: { paddingTop: 17, paddingHorizontal: 5 },
    row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
    pressed: { minHeight: 44 },
    normalText: { ...text, marginBottom: 5 },
    link: { ...text, marginBottom: 5, textDecorationLine: 'underline' },
    sectionSeparator: { ...text, marginTop: 5, marginBottom: 20 },
    header: { ...text, fontFamily: Fonts.OndreaBold, fontSize: 20, marginBottom: 10 },
    fotterBrandingText: { ...text, fontSize: 14, marginTop: 15, color: Colors.dark.fotterBrandingText },
    icon: { marginLeft: 5, marginBottom: 5, color: colors.text },
  };
});

export type AboutTextType = 'normalText' | 'link' | 'sectionSeparator' | 'header' | 'fotterBrandingText';

interface AboutTextProps {
  readonly text: string;
  readonly type?: AboutTextType;
  readonly onPress?: () => void;
  /** The name of an icon after the text. */
  readonly icon?: string;
  readonly theme: ThemeName;
}

/** One line of the screen. */
export const AboutText = withTheme(({ text, type = 'normalText', onPress, icon, theme }: AboutTextProps) => {
  const styles = getAboutPageStyles(theme);
  const content = (
    <>
      <Text role={type === 'header' ? 'heading' : undefined} style={styles[type]}>
        {text}
      </Text>
      {icon && <VantorIcon name={icon} size={16} style={styles.icon} />}
    </>
  );
  return onPress ? (
    <Touchable accessibilityRole="link" style={[styles.row, styles.pressed]} onPress={onPress}>
      {content}
    </Touchable>
  ) : (
    <View style={styles.row}>{content}</View>
  );
});
