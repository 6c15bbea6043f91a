import { useEffect, useState } from 'react';
import { Dimensions, Keyboard, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import type { Navigation, ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { ErrorNotification } from '../../../components/ErrorNotification';
import { ScreenRoom } from '../../../components/layout/ScreenRoom';
import { useEdges } from '../../../components/layout/useEdges';
import { type ThemeName, withTheme } from '../../../components/theme';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorLoadingComponent } from '../../../components/VantorLoadingComponent';
import { VantorLoginLogo } from '../../../components/VantorLoginLogo';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { stayAwake } from '../../../device/awake';
import { logoutRequestAndNavigateAction } from '../signOut';
import { checkPins } from './checkPins';
import { firstAppRunActions as actions } from './firstAppRunActions';
import { PinForm } from './PinForm';
import { CONTENT_DESCRIPTION, type FirstAppRunState, firstRunSlice } from './slice';
import { getFirstAppRunViewStyles } from './styles';

/** Lets the spinner appear before the work begins. */
const BEFORE_WORK = 500;

/** Prepares the screen when it opens, clears it when it closes. Answers the height of the keyboard, 0 while hidden. */
function useScreen(): number {
  const dispatch = useAppDispatch();
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(() => {
    const change = (height: number) => {
      setKeyboardHeight(height);
      dispatch(actions.toggleLogo(height === 0));
    };
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => change(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => change(0)),
    ];
    void dispatch(actions.checkFreeSpace());
    dispatch(actions.setOnConnectionChangeHandler());
    return () => {
      for (const listener of listeners) listener.remove();
      actions.removeOnConnectionChangeHandler();
      dispatch(actions.resetState());
    };
  }, [dispatch]);
  return keyboardHeight;
}

/** Sets the phone up with the PIN, or says what is wrong with it. */
function useSave(state: FirstAppRunState, navigation: Navigation): () => void {
  const dispatch = useAppDispatch();
  return () => {
    if (!state.formValid) {
      // A field that nobody has touched was not checked yet.
      dispatch(checkPins({ pin1: state.inputs.pin1.value, pin2: state.inputs.pin2.value }));
      return;
    }
    dispatch(actions.toggleSpinner(true));
    setTimeout(() => void dispatch(actions.initApplication(navigation)), BEFORE_WORK);
  };
}

interface ButtonsProps {
  readonly state: FirstAppRunState;
  readonly navigation: Navigation;
  readonly save: () => void;
}

function Buttons({ state, navigation, save }: ButtonsProps) {
  const dispatch = useAppDispatch();
  const { isSpinnerVisible, showBackToLogin, showContinueButton, showUploadLogs } = state;
  const isFormVisible = !isSpinnerVisible && !showBackToLogin && !showContinueButton;

  if (!isFormVisible && !showBackToLogin && !showContinueButton && !showUploadLogs) return null;
  return (
    <VantorStyledFooter keyboardOffset={0}>
      {isFormVisible && (
        <VantorFooterButton
          primary
          text={t('FirstAppRun.Save')}
          contentDescription={CONTENT_DESCRIPTION.SAVE_BUTTON}
          disabled={state.initApplicationsEnable}
          action={save}
        />
      )}
      {showBackToLogin && (
        <VantorFooterButton
          primary
          text={t('FirstAppRun.BackToLogin')}
          contentDescription={CONTENT_DESCRIPTION.BACK_TO_MENU_BUTTON}
          disabled={isSpinnerVisible}
          action={() => void logoutRequestAndNavigateAction(navigation)}
        />
      )}
      {showContinueButton && !showBackToLogin && (
        <VantorFooterButton
          primary
          text={t('FirstAppRun.Continue')}
          disabled={isSpinnerVisible}
          action={() => dispatch(actions.navigateAfterInit(navigation))}
        />
      )}
      {showUploadLogs && (
        <VantorFooterButton
          text={t('FeedbackView.Title')}
          disabled={isSpinnerVisible}
          action={() => dispatch(actions.navigateToFeedback(navigation))}
        />
      )}
    </VantorStyledFooter>
  );
}

/** Here a new user chooses the PIN for days without network, and then sees how the phone is set up. */
const FirstAppRunView = withTheme(({ theme, navigation }: ScreenProps & { readonly theme: ThemeName }) => {
  const state = useSlice(firstRunSlice);
  const save = useSave(state, navigation);
  const keyboardHeight = useScreen();
  const [screenHeight] = useState(() => Dimensions.get('window').height);
  const [formHeight, setFormHeight] = useState(0);
  const { top } = useEdges();
  const styles = getFirstAppRunViewStyles(theme);
  const { isSpinnerVisible, showBackToLogin, showContinueButton, spinnerDescription } = state;
  const errors = state.errors.join('\n');
  useEffect(() => (isSpinnerVisible ? stayAwake() : undefined), [isSpinnerVisible]);

  return (
    <ScreenRoom>
      <VantorStyledContent
        theme={theme}
        contentContainerStyle={[styles.scroll, { paddingTop: top + 32 }]}
        showsEnd={errors !== ''}
      >
        <View style={styles.column}>
          <VantorLoginLogo
            theme={theme}
            screenHeight={screenHeight}
            controlsHeight={formHeight}
            keyboardHeight={keyboardHeight}
          />
          {!isSpinnerVisible && !showBackToLogin && !showContinueButton && (
            <PinForm
              theme={theme}
              inputs={state.inputs}
              onLayout={({ nativeEvent }) => setFormHeight(nativeEvent.layout.height)}
              onSubmit={save}
            />
          )}
          {isSpinnerVisible && <VantorLoadingComponent theme={theme} infoText={spinnerDescription} />}
          {errors !== '' && <ErrorNotification theme={theme} text={errors} />}
        </View>
      </VantorStyledContent>
      <Buttons state={state} navigation={navigation} save={save} />
    </ScreenRoom>
  );
});

export default FirstAppRunView;
