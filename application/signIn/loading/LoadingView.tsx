import { useLayoutEffect, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import type { Screen } from '../../../base/navigation';
import { CommonColors, Primary } from '../../../components/theme';
import { VantorLoadingComponentNoThemable } from '../../../components/VantorLoadingComponent';
import { VantorLoginLogoNoThemable } from '../../../components/VantorLoginLogo';
import { launch } from '../../../device/launch';
import { answerWhileRunning } from '../../companionApps/launcher';
import { ExternalAppSessionEndHandler } from '../../companionApps/sessionEnd';
import { rootNavigation } from '../../frame/navigation/rootNavigation';
import { loadingViewActions } from './loadingViewActions';
import { loadingSlice } from './slice';

const styles = StyleSheet.create({
  // As dark as the splash screen before it and the sign-in screen after it.
  quick: { flex: 1, backgroundColor: Primary.TolvaneBlack },
  screen: {
    flex: 1,
    justifyContent: 'center',
    alignItems: 'center',
    padding: 24,
    backgroundColor: CommonColors.loadingViewBackground,
  },
  info: { color: CommonColors.textOnColors },
});

/** A component of its own, so that each step of the start draws only this text anew. */
function Progress() {
  const { infoText } = useSlice(loadingSlice);
  return <VantorLoadingComponentNoThemable theme="Dark" infoText={infoText} style={{ InfoText: styles.info }} />;
}

/** A start that is quicker than this shows nothing: a text would only flash up, and delay the sign-in screen. */
const SHOWS_AFTER = 200;

/** What the user sees while the app starts. Its colours are fixed, since the theme is not read yet. */
export const LoadingView: Screen = () => {
  const dispatch = useAppDispatch();
  const [screenHeight] = useState(() => Dimensions.get('window').height);
  const [isSlow, setSlow] = useState(false);

  // A normal effect would run after the first drawing, and delay the start by a frame or two.
  useLayoutEffect(() => {
    // Use the root navigation: what the start sets up is still needed when this screen is gone.
    void dispatch(loadingViewActions.onInitialize(rootNavigation));
    new ExternalAppSessionEndHandler().startListeningForEvent();
    launch.onIntentExtras((request) => void answerWhileRunning(request));
    const timer = setTimeout(setSlow, SHOWS_AFTER, true);
    return () => {
      clearTimeout(timer);
      dispatch(loadingViewActions.onResetState());
    };
  }, [dispatch]);

  if (!isSlow) return <View style={styles.quick} />;
  return (
    <View style={styles.screen}>
      <VantorLoginLogoNoThemable theme="Dark" screenHeight={screenHeight} />
      <Progress />
    </View>
  );
};
LoadingView.navigationOptions = { title: '', header: null };
