import { getResetPasswordModalStyles } from '../../../components/ModalWindow';
import { BrandColors, Fonts, themedStyles } from '../../../components/theme';

export const getSingleApplicationStyles = themedStyles((colors) => ({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, gap: 4 },
  name: { flex: 4, minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  nameText: { flexShrink: 1, fontFamily: Fonts.Ondrea, fontSize: 16, color: colors.text },
  disabled: { opacity: 0.5 },
  check: { color: BrandColors.Secondary.TolvaneGreen },
}));

const everywhere = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

export const getModalStyles = themedStyles((_, theme) => {
  const { modalView, title, message } = getResetPasswordModalStyles(theme);
  return {
    place: { ...everywhere, alignItems: 'center', justifyContent: 'center', padding: 20 },
    backdrop: { ...everywhere, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
    window: modalView,
    title: { ...title, fontFamily: Fonts.OndreaBold },
    body: { flexGrow: 0, flexShrink: 1 },
    text: message,
    footer: { flexDirection: 'row-reverse', marginTop: 15, marginHorizontal: -5 },
  };
});

const sentence = { paddingVertical: 12, paddingHorizontal: 16, fontFamily: Fonts.Ondrea, fontSize: 15 } as const;

export const getModulesStyles = themedStyles((colors) => ({
  hint: { ...sentence, color: colors.text },
  result: { ...sentence, textAlign: 'center', color: colors.text },
}));
