import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useEdges } from '../layout/useEdges';
import { type FooterStyles, getStyledFooterStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { type ButtonRows, buttonRows } from './buttonRows';
import { FooterHeightCalculator } from './FooterHeightCalculator';

export interface VantorStyledFooterProps {
  readonly theme: ThemeName;
  /** The buttons. If each has a `row`, they are shown in several lines. */
  readonly children: ReactNode;
  /** The distance between the top of the window and the screen with the footer. Only for iOS. */
  readonly keyboardOffset?: number;
  readonly transparentBackground?: boolean;
  readonly style?: { readonly footerBackground?: StyleProp<ViewStyle>; readonly buttonSection?: StyleProp<ViewStyle> };
}

const HEADER_HEIGHT = 84;
/** In a lower window, such as that of a phone on its side, the field above the keyboard needs all the room. */
const LOW_WINDOW = 500;
const ROW_HEIGHT_IOS = 70;
const ROW_HEIGHT = 50;

const layout = StyleSheet.create({ oneLine: { minHeight: 58 } });

interface RowsProps {
  readonly styles: FooterStyles;
  readonly section: StyleProp<ViewStyle>;
  readonly content: ButtonRows;
}

function Rows({ styles, section, content: { count, rows } }: RowsProps) {
  const [frame, inner] =
    Platform.OS === 'ios'
      ? [FooterHeightCalculator.getCustomFooterIOS(styles, count * ROW_HEIGHT_IOS), styles.footerViewIOS]
      : [FooterHeightCalculator.getCustomFooterAndroid(styles, count * ROW_HEIGHT), styles.footerViewAndroid];
  return (
    <View style={frame}>
      <View style={inner}>
        {rows.map(({ row, buttons }) => (
          <View key={row} style={section}>
            {buttons}
          </View>
        ))}
      </View>
    </View>
  );
}

export const VantorStyledFooter = withTheme((props: VantorStyledFooterProps) => {
  const { theme, children, keyboardOffset, transparentBackground, style } = props;
  const { left, right, bottom } = useEdges();
  const { height } = useWindowDimensions();
  const styles = getStyledFooterStyles(theme, transparentBackground);
  const background = [styles.footerBackground, style?.footerBackground];
  const section = [styles.buttonSection, style?.buttonSection];
  const rows = buttonRows(children);
  const isIOS = Platform.OS === 'ios';

  const frame = rows ? (
    <Rows styles={styles} section={section} content={rows} />
  ) : (
    <View style={[layout.oneLine, background]}>
      <View style={section}>{children}</View>
    </View>
  );
  // The footer's colour reaches beyond the screen's area (`ScreenRoom`) to the edges of the phone. Its buttons do not.
  const reach = { marginLeft: -left, marginRight: -right, marginBottom: -bottom };
  const sides = { paddingLeft: left, paddingRight: right };
  // On iOS the rows already leave space for the home bar. Elsewhere they are only as high as their buttons.
  const edge = isIOS && rows ? undefined : { paddingTop: rows && 4, paddingBottom: bottom + (rows ? 4 : 0) };
  if (!isIOS) return <View style={[styles.footerBackground, reach, sides, edge]}>{frame}</View>;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={height >= LOW_WINDOW}
      keyboardVerticalOffset={keyboardOffset ?? HEADER_HEIGHT}
      style={[background, reach]}
    >
      <View style={[sides, edge]}>{frame}</View>
    </KeyboardAvoidingView>
  );
});
