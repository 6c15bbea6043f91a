import { Fonts, themedStyles } from '../theme';

export const getBarCodeScannerStyles = themedStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.primaryBackground },
  preview: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    // The picture is as high as the screen is wide. When the phone is turned, that is too high.
    overflow: 'hidden',
    backgroundColor: colors.primaryBackground,
  },
  noPermissions: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  noPermissionsText: {
    fontFamily: Fonts.Ondrea,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: colors.text,
  },
  back: { position: 'absolute', zIndex: 1 },
  backButton: { backgroundColor: colors.primaryBackground },
  backIcon: { color: colors.text },
  typed: { flexDirection: 'row', alignItems: 'center', padding: 10 },
  typedField: { flex: 1 },
  typedButton: { width: 120, flexDirection: 'row' },
}));
