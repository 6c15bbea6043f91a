import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { BrandColors, Fonts } from '../../../components/theme';
import type { NotificationTypeName } from '../../frame/notifications/types';

const { Primary, Secondary } = BrandColors;

export interface CardStyles {
  readonly content: ViewStyle;
  readonly titleRow: ViewStyle;
  readonly title: TextStyle;
  readonly message: TextStyle;
  readonly markdown: Readonly<Record<'text' | `heading${1 | 2 | 3 | 4 | 5 | 6}`, TextStyle>>;
}

/** Changes to the card's own styles, group by group. */
export type CardStyleChanges = { readonly [Group in keyof CardStyles]?: Partial<CardStyles[Group]> };

const colors: Readonly<Record<NotificationTypeName, string>> = {
  information: Primary.TolvaneGray1,
  success: Secondary.TolvaneGreen,
  warning: Secondary.TolvaneYellow,
  error: Secondary.TolvaneRed,
};

/** The background of a notification of this type. */
export const typeColor = (type = ''): string => {
  const name = type.toLowerCase();
  return Object.hasOwn(colors, name) ? colors[name as NotificationTypeName] : colors.information;
};

// White letters cannot be read on yellow.
export const inkOn = (type = '') => (type.toLowerCase() === 'warning' ? Primary.TolvaneBlack : Primary.TolvaneWhite);

export function cardStyles(type: string | undefined, changes: CardStyleChanges = {}): CardStyles {
  const color = inkOn(type);
  const message: TextStyle = { fontFamily: Fonts.Ondrea, fontSize: 12, lineHeight: 18, color };
  const heading = (fontSize: number): TextStyle => ({ fontSize, lineHeight: fontSize * 1.3 });
  const base: CardStyles = {
    content: { padding: 10, minHeight: 40, backgroundColor: typeColor(type) },
    titleRow: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    title: { fontFamily: Fonts.Ondrea, fontSize: 14, marginBottom: 10, color },
    message,
    markdown: {
      text: message,
      heading1: heading(20),
      heading2: heading(18),
      heading3: heading(16),
      heading4: heading(14),
      heading5: heading(13),
      heading6: heading(12),
    },
  };
  const text = StyleSheet.flatten([base.message, changes.message]);
  return {
    content: StyleSheet.flatten([base.content, changes.content]),
    titleRow: StyleSheet.flatten([base.titleRow, changes.titleRow]),
    title: StyleSheet.flatten([base.title, changes.title]),
    message: text,
    markdown: { ...base.markdown, text, ...changes.markdown },
  };
}
