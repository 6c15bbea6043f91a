import { Image, Platform, Text, View } from 'react-native';
import { getTolvaneLogo } from '../images';
import { getLoginTitleStyles, LoginLogoStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { createLogoHeight, type LogoPlace } from './logoHeight';

const logoHeight = createLogoHeight({
  smallest: LoginLogoStyles.logoImage.height,
  usual: LoginLogoStyles.logoImageMax.height,
});

export interface VantorLoginLogoProps extends LogoPlace {
  readonly theme?: ThemeName;
}

/** The maker's logo above the name of the product. It disappears when the keyboard leaves too little space. */
export function VantorLoginLogoNoThemable({ theme = 'Light', ...place }: VantorLoginLogoProps) {
  const height = logoHeight(place);
  if (!height) return <View />;
  const { loginTitle } = getLoginTitleStyles(theme);
  const margins = { marginBottom: loginTitle.fontSize, marginTop: Platform.OS === 'android' ? 0 : loginTitle.fontSize };
  return (
    <View style={LoginLogoStyles.logoContainer}>
      <Image source={getTolvaneLogo(theme)} resizeMode="contain" style={[{ height }, margins]} aria-hidden />
      <Text role="heading" style={loginTitle}>
        {' HALVICOR '}
      </Text>
    </View>
  );
}

export const VantorLoginLogo = withTheme(VantorLoginLogoNoThemable);
