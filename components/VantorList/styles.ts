import { CommonColors, Fonts, themedStyles } from '../theme';

export const getListStyles = themedStyles((colors) => {
  const value = { fontFamily: Fonts.OndreaBold, fontSize: 15, lineHeight: 21, color: colors.text } as const;
  // As high as the row, so that a press anywhere on it counts.
  const fields = { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingVertical: 10 } as const;
  return {
    list: { flex: 1, backgroundColor: colors.primaryBackground },
    separator: { height: 2, backgroundColor: colors.border },
    // It can shrink: beside a text that cannot, the phones' layout engine takes no heed of the room that a value needs.
    header: { flexShrink: 1, fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 21, color: colors.text },
    value,
    valueMarked: { fontFamily: Fonts.OndreaBold, color: colors.errorRed },
    view: { width: '100%', minHeight: 48, flexDirection: 'row', alignItems: 'center' },
    viewSwipeout: { width: '93%', minHeight: 48, flexDirection: 'row', alignItems: 'center' },
    opacity: { ...fields, paddingHorizontal: 16 },
    opacitySwipeout: { ...fields, paddingLeft: 16, paddingRight: 4 },
    child: { marginLeft: 20 },
    checkBoxContainer: { alignSelf: 'stretch', justifyContent: 'center', alignItems: 'center', minWidth: 52 },
    textRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start' },
    textValueView: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap' },
    itemGrid: { flexDirection: 'row', paddingVertical: 2 },
    noResultsInfo: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 24,
      backgroundColor: colors.primaryBackground,
    },
    noResultsInfoText: { fontFamily: Fonts.Ondrea, fontSize: 15, textAlign: 'center', color: colors.text },
    shipOnlyNotificationText: {
      fontFamily: Fonts.Ondrea,
      fontSize: 15,
      lineHeight: 21,
      marginTop: 10,
      marginHorizontal: 20,
      color: CommonColors.reportsFaultBackground,
    },
    formTextWithoutLabel: {
      fontFamily: Fonts.Ondrea,
      fontSize: 15,
      color: colors.text,
      marginHorizontal: 10,
      marginBottom: 5,
    },
    refresh: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
    refreshText: { fontFamily: Fonts.Ondrea, fontSize: 14, color: colors.text },
  };
});
