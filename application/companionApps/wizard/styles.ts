import { Fonts, themedStyles } from '../../../components/theme';

export const getWizardStyles = themedStyles((colors) => ({
  content: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
  text: {
    marginTop: 34,
    marginBottom: 20,
    textAlign: 'center',
    color: colors.text,
    fontFamily: Fonts.Ondrea,
    fontSize: 18,
  },
  choice: { alignSelf: 'center', gap: 12 },
  edition: { width: 220 },
  indicator: { flexDirection: 'row', justifyContent: 'center', paddingVertical: 12 },
  place: { flex: 1, alignItems: 'center', maxWidth: 110 },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: colors.border,
    backgroundColor: colors.primaryBackground,
  },
  // The line runs from one circle to the next, and stops at their edges.
  line: {
    position: 'absolute',
    top: 18,
    left: '-50%',
    right: '50%',
    marginHorizontal: 20,
    height: 3,
    backgroundColor: colors.border,
  },
  reached: { borderColor: colors.text },
  reachedLine: { backgroundColor: colors.text },
  number: { color: colors.text, fontFamily: Fonts.OndreaBold, fontSize: 16 },
  label: { marginTop: 4, color: colors.text, fontFamily: Fonts.Ondrea, fontSize: 13, textAlign: 'center' },
  phrase: { paddingHorizontal: 4 },
  current: { fontFamily: Fonts.OndreaBold },
}));
