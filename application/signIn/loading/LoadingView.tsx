import { useLayoutEffect, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import type { Screen } from '../../../base/navigation';
import { CommonColors, Primary } from '../../../components/theme';
import { VantorLoadingComponentNoThemable } from '../../../components/VantorLoadingComponent';
import { VantorLoginLogoNoThemable } from '../../../components/VantorLoginLogo';
import { answerWhileRunning } from '../../companionApps/launcher';
import { ExternalAppSessionEndHandler, ExtrasHandler } from '../../companionApps/sessionEnd';
import { rootNavigation } from '../../frame/navigation/rootNavigation';
import { loadingViewActions } from './loadingViewActions';
import { loadingSlice } from './slice';

const styles = StyleSheet.create({
  // As dark as what stood there before and what follows.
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

/** Each step of the start changes the text, and nothing else is drawn anew for it. */
function Progress() {
  const { infoText } = useSlice(loadingSlice);
  return <VantorLoadingComponentNoThemable theme="Dark" infoText={infoText} style={{ InfoText: styles.info }} />;
}

/** A quick start shows nothing of itself: it would only flash up, and hold up the sign-in screen. */
const SHOWS_AFTER = 200;

/** What the user sees while the app starts. The theme is not known yet, so it has colours of its own. */
export const LoadingView: Screen = () => {
  const dispatch = useAppDispatch();
  const [screenHeight] = useState(() => Dimensions.get('window').height);
  const [isSlow, setSlow] = useState(false);

  // Not after the first drawing: that would hold up the start by a frame or two.
  useLayoutEffect(() => {
    // What the start sets up outlives this screen, and so must the navigation that it uses.
    void dispatch(loadingViewActions.onInitialize(rootNavigation));
    new ExternalAppSessionEndHandler().startListeningForEvent();
    new ExtrasHandler().startListeningForEvent((request) => void answerWhileRunning(request));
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
