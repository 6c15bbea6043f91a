import { Image, Platform, Text, View } from 'react-native';
import { t } from '../../base/texts';
import { getStaticImageAspectRatio, getTolvaneLogo } from '../images';
import { getLoginTitleAzureStyles, LoginLogoAzureStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { createLogoHeight, type LogoPlace } from '../VantorLoginLogo/logoHeight';

const logoHeight = createLogoHeight({
  smallest: LoginLogoAzureStyles.logoImage.height,
  usual: LoginLogoAzureStyles.logoImageMax.height,
});

/** The maker's logo on the left, above the names of the maker and the brand. */
export const VantorLoginLogoAzure = withTheme(({ theme, ...place }: LogoPlace & { readonly theme: ThemeName }) => {
  const height = logoHeight(place);
  if (!height) return <View />;
  const { loginTitle } = getLoginTitleAzureStyles(theme);
  const logo = getTolvaneLogo(theme);
  const { fontSize } = loginTitle;
  const margins = { marginBottom: fontSize, marginTop: Platform.OS === 'android' ? 0 : fontSize, marginLeft: -10 };
  return (
    <View style={LoginLogoAzureStyles.logoContainer}>
      <Image
        source={logo}
        resizeMode="contain"
        style={[{ height, width: height * getStaticImageAspectRatio(logo) }, margins]}
        aria-hidden
      />
      <Text role="heading" style={loginTitle}>
        {`${t('Login.Tolvane')}\n${t('Header.Ostrel')}`}
      </Text>
    </View>
  );
});
