import { Fonts, themedStyles } from '../../../../components/theme';

export const getAuditResultsStyles = themedStyles((colors) => ({
  name: {
    fontFamily: Fonts.Ondrea,
    fontSize: 18,
    padding: 16,
    color: colors.text,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  bold: { fontFamily: Fonts.OndreaBold },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  text: { fontFamily: Fonts.Ondrea, fontSize: 15, textAlign: 'center', color: colors.text },
  jobId: { fontSize: 18 },
  field: { paddingVertical: 8, borderBottomWidth: 1, borderColor: colors.border },
  label: { fontFamily: Fonts.Ondrea, fontSize: 14, textAlign: 'center', color: colors.text, opacity: 0.8 },
  values: { flexDirection: 'row', paddingTop: 4 },
}));
