import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { getLoadingComponentStyles, getLoadingModalStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { type LoadingProgress, VantorLoadingComponent } from '../VantorLoadingComponent';

/** What takes less is over before anybody could read that it is under way: a veil would only flicker. */
const NOTICEABLE = 250;

/** Lies over the window and takes its touches. It shows once the wait can be felt. */
export const LoadingModal = withTheme(({ theme, ...progress }: LoadingProgress & { readonly theme: ThemeName }) => {
  const { width, height } = useWindowDimensions();
  const [isFelt, setIsFelt] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsFelt(true), NOTICEABLE);
    return () => clearTimeout(timer);
  }, []);
  const { InfoTextModal } = getLoadingComponentStyles(theme);
  return (
    <View style={[getLoadingModalStyles(theme), { width, height }, !isFelt && { opacity: 0 }]}>
      <VantorLoadingComponent
        {...progress}
        theme={theme}
        style={{ InfoText: InfoTextModal, StepText: InfoTextModal }}
      />
    </View>
  );
});
