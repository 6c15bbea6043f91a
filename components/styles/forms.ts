import { StyleSheet } from 'react-native';
import { Fonts, forEachTheme, type ThemeColorSet, themedStyles } from '../theme';

/** A label beside its field. */
const frame = (colors: ThemeColorSet) =>
  ({
    grid: { backgroundColor: colors.primaryBackground },
    row: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 10, paddingVertical: 5 },
    labelCell: { width: '35%', minHeight: 48, paddingRight: 10, paddingTop: 13, paddingBottom: 4 },
    labelSection: { flexDirection: 'row', alignItems: 'flex-start', alignSelf: 'flex-start' },
    label: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 20, color: colors.text, flexShrink: 1 },
    help: { fontSize: 10, lineHeight: 20, verticalAlign: 'top', color: colors.text },
    inputCell: { width: '65%' },
  }) as const;

const contentSection = { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' } as const;

export const getFormInputStyles = themedStyles(frame);
export const getFormCommonStyles = themedStyles((colors) => ({ ...frame(colors), contentSection }));

export const getFormCheckboxStyles = forEachTheme((colors) => {
  const { help: _, ...withoutHelp } = frame(colors);
  return StyleSheet.create({
    ...withoutHelp,
    labelCell: { ...withoutHelp.labelCell, minHeight: 44, paddingTop: 2, paddingBottom: 2 },
    checkboxSection: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'flex-start' },
  });
});

export const getFormTextStyles = themedStyles((colors) => ({
  ...frame(colors),
  contentSection,
  text: {
    fontFamily: Fonts.Ondrea,
    fontSize: 15,
    lineHeight: 20,
    minHeight: 50,
    paddingVertical: 13,
    flexShrink: 1,
    color: colors.text,
  },
  textDescr: {
    fontFamily: Fonts.OndreaBold,
    fontSize: 15,
    paddingHorizontal: 10,
    paddingBottom: 5,
    color: colors.buttonPrimary,
  },
}));
