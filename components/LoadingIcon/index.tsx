import { Image, View } from 'react-native';
import dark from '../Static/Common/Images/NewTolvaneDesignImages/Icons/dial-dark.gif';
import light from '../Static/Common/Images/NewTolvaneDesignImages/Icons/dial-light.gif';
import { LoadingIconStyles } from '../styles';
import type { ThemeName } from '../theme';

/** The dial that turns while something loads. */
export const LoadingIcon = ({ theme }: { readonly theme: ThemeName }) => (
  <View style={LoadingIconStyles.View} aria-hidden>
    <Image source={theme === 'Dark' ? dark : light} style={LoadingIconStyles.Icon} />
  </View>
);
