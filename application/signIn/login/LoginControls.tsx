import { Keyboard, View } from 'react-native';
import { t } from '../../../base/texts';
import { ErrorNotification } from '../../../components/ErrorNotification';
import { Text } from '../../../components/Text';
import { TouchableOpacityDebounce300 } from '../../../components/Touchables';
import type { ThemeName } from '../../../components/theme';
import { VantorLoadingComponent } from '../../../components/VantorLoadingComponent';
import { VantorMainAzureButton } from '../../../components/VantorMainAzureButton';
import { VantorSecureInput } from '../../../components/VantorSecureInput';
import { LOG_IN_BTN_CONTENT_DESCRIPTION } from './constants';
import type { LoginState } from './slice';
import { getLoginAzureStyles } from './styles';

interface LinkProps {
  readonly theme: ThemeName;
  readonly text: string;
  readonly isGrey?: boolean;
  readonly onPress: () => void;
}

function Link({ theme, text, isGrey = false, onPress }: LinkProps) {
  const styles = getLoginAzureStyles(theme);
  return (
    <TouchableOpacityDebounce300 style={styles.linkArea} onPress={onPress}>
      <Text style={[styles.link, styles.linkInMiddle, isGrey && styles.linkOffline]}>{text}</Text>
    </TouchableOpacityDebounce300>
  );
}

type Shown = Pick<
  LoginState,
  | 'inputs'
  | 'errors'
  | 'isSpinnerVisible'
  | 'spinnerDescription'
  | 'sendReportVisible'
  | 'reinitializeVisible'
  | 'isPinOffered'
>;

export interface LoginControlsProps extends Shown {
  readonly theme: ThemeName;
  readonly isOffline: boolean;
  readonly onPinChange: (pin: string) => void;
  readonly onSignIn: () => void;
  readonly onPinSignIn: () => void;
  readonly onReinitialize: () => void;
  readonly onHelp: () => void;
  readonly onSendReport: () => void;
}

const PinInput = ({ theme, inputs, isOffline, onPinChange, onSignIn, onPinSignIn }: LoginControlsProps) => (
  <VantorSecureInput
    theme={theme}
    text={t('Login.LoginForm.pin')}
    size="Large"
    value={inputs.pin?.value}
    errorText={inputs.pin?.validationText ?? []}
    keyboardType="numeric"
    blurOnSubmit={false}
    onSubmitEditing={() => {
      Keyboard.dismiss();
      (isOffline ? onSignIn : onPinSignIn)();
    }}
    onChangeText={onPinChange}
  />
);

function PinForm(props: LoginControlsProps) {
  const styles = getLoginAzureStyles(props.theme);
  return (
    <>
      <Text role="heading" style={styles.offlineTitle}>
        {t('Login.OfflineTitle')}
      </Text>
      <Text style={styles.text}>{t('Login.OfflineInfo')}</Text>
      <PinInput {...props} />
    </>
  );
}

const button = { height: 48, marginLeft: 0, marginRight: 0 };
const mainButton = { ...button, primary: true };

/** Offers the PIN when there is a network but the services do not answer. */
function OfferedPin(props: LoginControlsProps) {
  const { theme, onPinSignIn } = props;
  const styles = getLoginAzureStyles(theme);
  return (
    <>
      <Text style={[styles.text, styles.otherWay]}>{t('Login.PinOffer')}</Text>
      <PinInput {...props} />
      <VantorMainAzureButton {...button} theme={theme} text={t('Login.SignInWithPin')} action={onPinSignIn} />
    </>
  );
}

/** The form for the network as it is, or the spinner, and below it what went wrong. */
export function LoginControls(props: LoginControlsProps) {
  const { theme, isOffline, errors, isSpinnerVisible, spinnerDescription, sendReportVisible } = props;
  return (
    <>
      {!isSpinnerVisible && (
        <>
          {isOffline && <PinForm {...props} />}
          <VantorMainAzureButton
            {...mainButton}
            theme={theme}
            text={t('Login.SignIn')}
            contentDescription={LOG_IN_BTN_CONTENT_DESCRIPTION}
            action={props.onSignIn}
          />
          {!isOffline && props.reinitializeVisible && (
            <VantorMainAzureButton
              {...button}
              theme={theme}
              text={t('Login.LoginForm.reinitializeBtn')}
              action={props.onReinitialize}
            />
          )}
          {!isOffline && props.isPinOffered && <OfferedPin {...props} />}
          <Link theme={theme} text={t('Login.LogProblem')} isGrey={isOffline} onPress={props.onHelp} />
          {!isOffline && sendReportVisible && errors.length > 0 && (
            <Link theme={theme} text={t('Commons.SendReport')} onPress={props.onSendReport} />
          )}
        </>
      )}
      {errors.length > 0 && (
        <View style={getLoginAzureStyles(theme).errors}>
          <ErrorNotification theme={theme} text={errors.join('\n')} />
        </View>
      )}
      {isSpinnerVisible && (
        <VantorLoadingComponent theme={theme} infoText={spinnerDescription || t('Commons.PreparingLogInForm')} />
      )}
    </>
  );
}
