import { StyleSheet } from 'react-native';
import { Colors, Fonts, themedStyles } from '../theme';

const cell = { flexDirection: 'row', alignItems: 'flex-start' } as const;

export const getLabelStyles = themedStyles((colors) => ({
  row: { flexDirection: 'row', marginVertical: 5, marginHorizontal: 10 },
  colName: { ...cell, width: '35%', paddingRight: 8 },
  labelName: { fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text, flexShrink: 1 },
  colValue: { ...cell, width: '65%' },
  labelValue: { fontFamily: Fonts.OndreaBold, fontSize: 15, color: colors.text, flexShrink: 1 },
  labelLink: {
    fontFamily: Fonts.Ondrea,
    fontSize: 15,
    color: colors.text,
    flexShrink: 1,
    textDecorationLine: 'underline',
  },
  labelValueRed: { fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.errorRed, flexShrink: 1 },
  textDescr: {
    fontFamily: Fonts.OndreaBold,
    fontSize: 15,
    color: Colors.dark.buttonPrimary,
    paddingHorizontal: 10,
    paddingBottom: 5,
  },
}));

export const getHeaderLabelStyles = themedStyles((colors) => ({
  grid: { borderWidth: 0, borderBottomWidth: 0.8, borderColor: colors.border },
  row: {
    borderBottomWidth: 1,
    borderBottomColor: colors.primaryBackground,
    marginBottom: 1,
    marginHorizontal: 5,
  },
  column: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    padding: 15,
    paddingBottom: 5,
  },
  labelName: { fontFamily: Fonts.Ondrea, fontSize: 18, color: colors.text },
  labelValue: { fontFamily: Fonts.OndreaBold, fontSize: 18, color: colors.text, flexShrink: 1 },
}));

export const DetailsScreenStyles = StyleSheet.create({
  linkStyles: { color: Colors.dark.text, fontFamily: Fonts.Ondrea, fontSize: 13, textDecorationLine: 'underline' },
  layoutFooter: { height: 55 },
  footerButton: { margin: 5 },
  footerButtonIcon: { fontSize: 20, color: Colors.dark.text },
});
