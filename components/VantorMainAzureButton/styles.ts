import { StyleSheet } from 'react-native';
import { getButtonStyles, getFooterButtonStyles } from '../styles';
import { forEachTheme } from '../theme';

export const getButtonAzureStyles = forEachTheme((_, theme) => {
  const styles = getButtonStyles(theme);
  return StyleSheet.create({ ...styles, buttonText: { ...styles.buttonText, fontSize: 14, fontWeight: 'normal' } });
});

export const getMainButtonAzureStyles = forEachTheme((colors, theme) => {
  const { primaryButtonOpacity, secondaryButtonOpacity } = getFooterButtonStyles(theme);
  const { buttonText } = getButtonAzureStyles(theme);
  return StyleSheet.create({
    container: { height: 50 },
    buttonOpacity: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      alignSelf: 'stretch',
      margin: 0,
      borderWidth: 0.6,
      borderRadius: 3,
    },
    primaryButtonOpacity,
    secondaryButtonOpacity,
    primaryButtonText: { ...buttonText, color: colors.textButtonPrimary },
    secondaryButtonText: { ...buttonText, color: colors.text },
  });
});
