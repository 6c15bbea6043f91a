import { useWindowDimensions, View } from 'react-native';
import { getLoadingComponentStyles, getLoadingModalStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { type LoadingProgress, VantorLoadingComponent } from '../VantorLoadingComponent';

/** Lies over the window and takes its touches. */
export const LoadingModal = withTheme(({ theme, ...progress }: LoadingProgress & { readonly theme: ThemeName }) => {
  const { width, height } = useWindowDimensions();
  const { InfoTextModal } = getLoadingComponentStyles(theme);
  return (
    <View style={[getLoadingModalStyles(theme), { width, height }]}>
      <VantorLoadingComponent
        {...progress}
        theme={theme}
        style={{ InfoText: InfoTextModal, StepText: InfoTextModal }}
      />
    </View>
  );
});
