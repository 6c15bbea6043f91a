import { useLayoutEffect, useRef, useState } from 'react';
import { Dimensions, Keyboard, View } from 'react-native';
import { useAppDispatch, useAppSelector, useSlice } from '../../../base/hooks';
import { paramsOf, type Screen, type ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { useEdges } from '../../../components/layout/useEdges';
import { type ThemeName, withTheme } from '../../../components/theme';
import { VantorLoginLogo } from '../../../components/VantorLoginLogo';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { isAboveOpenWork } from '../../frame/session/openWork';
import { AppVersionView } from './AppVersionView';
import { LoginProblemModal } from './help/LoginProblemModal';
import { LoginControls } from './LoginControls';
import { loginActions } from './loginActions';
import { pinValidators } from './pinValidators';
import { screenLeft, screenShown } from './screenShown';
import { sendReport } from './sendReport';
import { loginSlice } from './slice';
import { getLoginAzureStyles } from './styles';

const PIN = 'pin';

/** Runs `screenShown` each time the screen appears. Answers the height of the keyboard, 0 while hidden. */
function useFocus({ navigation }: ScreenProps, isFormShown: boolean): number {
  const dispatch = useAppDispatch();
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  // The start may have prepared the form. Then draw it first: `screenShown` keeps the phone busy.
  const comesWithForm = useRef(isFormShown && paramsOf<'Login'>(navigation).fromLoadingScreen);
  // When a route parameter changes, `navigation` is a new object. That must not run `screenShown` again.
  const current = useRef(navigation);
  current.current = navigation;

  // Run this before the screen is drawn: where there is nothing to wait for, the form then appears with it.
  useLayoutEffect(() => {
    let keyboard: readonly { remove(): void }[] = [];
    let isShown = false;
    const change = (height: number) => {
      setKeyboardHeight(height);
      dispatch(loginActions.toggleLogo(height === 0));
    };
    const shown = () => {
      if (isShown) return;
      isShown = true;
      keyboard = [
        Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => change(endCoordinates.height)),
        Keyboard.addListener('keyboardDidHide', () => change(0)),
      ];
      const begin = () => {
        if (isShown) void dispatch(screenShown(current.current));
      };
      if (comesWithForm.current) requestAnimationFrame(() => setTimeout(begin));
      else begin();
    };
    const hidden = () => {
      if (!isShown) return;
      isShown = false;
      dispatch(screenLeft(current.current));
      for (const listener of keyboard) listener.remove();
    };
    const navigation = current.current;
    const stops = [navigation.addListener('focus', shown), navigation.addListener('blur', hidden)];
    // The screen's code may have been loaded only after the screen got the focus.
    if (navigation.isFocused()) shown();
    return () => {
      hidden();
      for (const stop of stops) stop();
    };
  }, [dispatch]);
  return keyboardHeight;
}

export const LoginView: Screen = withTheme(({ theme, ...screen }: ScreenProps & { readonly theme: ThemeName }) => {
  const dispatch = useAppDispatch();
  const { navigation } = screen;
  const isOffline = useAppSelector((state) => state.commonDataState.isOfflineMode);
  const login = useSlice(loginSlice);
  const keyboardHeight = useFocus(screen, !login.isSpinnerVisible);
  const [screenHeight] = useState(() => Dimensions.get('window').height);
  const [controlsHeight, setControlsHeight] = useState(0);
  const edges = useEdges();
  // Below a header the screen needs no margin for the edges of the phone.
  const { top, bottom } = isAboveOpenWork(navigation.state) ? { top: 0, bottom: 0 } : edges;
  const styles = getLoginAzureStyles(theme);

  const changePin = (pin: string) => {
    dispatch(loginActions.updateInputValidationWithValidatorsList(PIN, pin, pinValidators));
    dispatch(loginActions.updateInputValue(PIN, pin));
  };

  return (
    <VantorStyledContent
      theme={theme}
      contentContainerStyle={[styles.scroll, { paddingTop: top + 32, paddingBottom: bottom + 16 }]}
      showsEnd={login.errors.length > 0}
    >
      <View style={styles.column}>
        <VantorLoginLogo
          theme={theme}
          screenHeight={screenHeight}
          controlsHeight={controlsHeight}
          keyboardHeight={keyboardHeight}
        />
        <View style={styles.middle}>
          <View style={styles.controls} onLayout={({ nativeEvent }) => setControlsHeight(nativeEvent.layout.height)}>
            <LoginControls
              {...login}
              theme={theme}
              isOffline={isOffline}
              onPinChange={changePin}
              onSignIn={() => void dispatch(loginActions.onLogonAzureButtonPress(navigation, isOffline))}
              onPinSignIn={() => void dispatch(loginActions.onLogonAzureButtonPress(navigation, true))}
              onReinitialize={() => void dispatch(loginActions.onReinitializeButtonPress(navigation))}
              onHelp={LoginProblemModal}
              onSendReport={() => void dispatch(sendReport())}
            />
          </View>
        </View>
        <AppVersionView theme={theme} />
      </View>
    </VantorStyledContent>
  );
});

LoginView.navigationOptions = ({ navigation }) =>
  isAboveOpenWork(navigation.state)
    ? { title: t('Login.SignIn'), headerRight: null }
    : // It replaces the loading screen, which looks much the same: no animation.
      { title: '', header: null, animation: 'none' };
