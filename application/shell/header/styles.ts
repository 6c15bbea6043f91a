import { StyleSheet } from 'react-native';
import { BrandColors, Colors, Fonts } from '../../../components/theme';

const { Primary, Secondary } = BrandColors;

/** Free above and below a title, also where texts are large. A brief notice fits in there. */
const TITLE_EDGE = 16;

/** The header looks the same in both themes. */
export const HeaderStyles = StyleSheet.create({
  headerBackground: { backgroundColor: Primary.TolvaneBlack },
  headerTitle: {
    flex: 1,
    fontFamily: Fonts.OndreaBold,
    fontSize: 18,
    textAlign: 'center',
    color: Primary.TolvaneWhite,
  },
  titlePlace: { flex: 1, flexDirection: 'row', paddingVertical: TITLE_EDGE },
  bar: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  side: { minWidth: 50 },
  headerIcon: { width: 50, height: 50, justifyContent: 'center', alignItems: 'center' },
  headerElements: { color: Primary.TolvaneWhite },
  unreadBell: { color: Secondary.TolvaneBlue },
  unreadCount: {
    position: 'absolute',
    top: 5,
    fontFamily: Fonts.OndreaBold,
    fontSize: 10,
    lineHeight: 10,
    color: Primary.TolvaneGray5,
  },
  titleRow: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 8,
    paddingVertical: TITLE_EDGE,
  },
  titleText: {
    fontFamily: Fonts.OndreaBold,
    fontSize: 22,
    // The header is as high as on the other screens.
    lineHeight: 24,
    color: Colors.dark.text,
    backgroundColor: Colors.dark.secondaryBackground,
  },
});

const coloured = <Styles>(notice: (color: string, backgroundColor: string) => Styles) => {
  const calm = notice(Primary.TolvaneWhite, Secondary.TolvaneGreen);
  return {
    information: calm,
    success: calm,
    warning: notice(Primary.TolvaneBlack, Secondary.TolvaneYellow),
    error: notice(Primary.TolvaneWhite, Secondary.TolvaneRed),
  } as const;
};

export const noticeStyles = coloured((color, backgroundColor) =>
  StyleSheet.create({
    view: { paddingVertical: 5, paddingHorizontal: 10, alignItems: 'center', backgroundColor },
    text: { fontFamily: Fonts.OndreaBold, fontSize: 14, textAlign: 'center', color },
  }),
);

/**
 * A brief notice comes and goes while people work. So it covers the free edge below the title: the screen must not move
 * under their thumb.
 */
export const briefNoticeStyles = coloured((color, backgroundColor) =>
  StyleSheet.create({
    view: {
      position: 'absolute',
      bottom: 0,
      left: 0,
      right: 0,
      alignItems: 'center',
      backgroundColor,
      pointerEvents: 'none',
    },
    text: { fontFamily: Fonts.OndreaBold, fontSize: 12, lineHeight: 16, color },
  }),
);
