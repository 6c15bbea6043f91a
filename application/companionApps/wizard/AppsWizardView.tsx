import { useEffect, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { Logger } from '../../../base/log/Logger';
import { type Navigation, paramsOf, type ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { ErrorNotification } from '../../../components/ErrorNotification';
import { Text } from '../../../components/Text';
import { useTheme } from '../../../components/theme';
import { VantorButton } from '../../../components/VantorButton';
import { VantorCheckboxWithLabel } from '../../../components/VantorCheckboxWithLabel';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorLoadingComponent } from '../../../components/VantorLoadingComponent';
import { VantorStyledContainer } from '../../../components/VantorStyledContainer';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { WarningNotification } from '../../../components/WarningNotification';
import { appState } from '../../../device/appState';
import {
  checkIfAppSucessfulInstalled,
  chooseEdition,
  cleanWizard,
  goNextApp,
  initializeWizard,
  resetCurrentStep,
  switchDoNotShowAgain,
} from './actions';
import { StepIndicator } from './StepIndicator';
import { type AppsWizardState, appsWizardSlice, currentAppOf } from './slice';
import { type AppsWizardStep, currentStepOf, listedSteps, type StepButton } from './steps';
import { getWizardStyles } from './styles';

const logger = new Logger('AppsWizard-View');

/** Begins a run of the wizard when the screen opens, and ends it when the screen closes. */
function useWizard(navigation: Navigation): void {
  const dispatch = useAppDispatch();
  useLayoutEffect(() => {
    const { appsToInstall = [], launchedFromTile = false } = paramsOf<'AppsWizard'>(navigation);
    void dispatch(initializeWizard(navigation, appsToInstall, launchedFromTile));
    return () => {
      dispatch(cleanWizard());
    };
  }, [dispatch, navigation]);

  useEffect(
    () =>
      appState.watch((state) => {
        if (state !== 'active') return;
        logger.info('App has come to the foreground!');
        void dispatch(checkIfAppSucessfulInstalled());
      }),
    [dispatch],
  );
}

/** What a step shows below its text. */
function Choice({ currentStep, doNotShowAgain }: AppsWizardState) {
  const dispatch = useAppDispatch();
  const styles = getWizardStyles(useTheme());
  if (currentStep === 'welcome') {
    return (
      <View style={styles.choice}>
        <VantorCheckboxWithLabel
          label={t('AppsWizard.DoNotShowAgain')}
          checked={doNotShowAgain}
          onPress={() => dispatch(switchDoNotShowAgain())}
        />
      </View>
    );
  }
  if (currentStep !== 'editionChoice') return null;
  return (
    <View style={styles.choice}>
      <VantorButton
        text={t('AppsWizard.Apps.QUORIN.NameShort')}
        action={() => dispatch(chooseEdition('standard'))}
        style={{ opacity: styles.edition }}
      />
      <VantorButton
        text={t('AppsWizard.Apps.EQUORIN.NameShort')}
        action={() => dispatch(chooseEdition('enhanced'))}
        style={{ opacity: styles.edition }}
      />
    </View>
  );
}

interface ButtonsProps {
  readonly step: AppsWizardStep;
  readonly hasErrors: boolean;
  readonly disabled: boolean;
}

function Buttons({ step, hasErrors, disabled }: ButtonsProps) {
  const dispatch = useAppDispatch();
  const again: StepButton = { text: t('Commons.TryAgain'), action: resetCurrentStep };
  const skip: StepButton = { text: t('AppsWizard.SkipApp'), action: goNextApp };
  const primary = hasErrors ? again : step.primaryButton;
  const secondary = hasErrors ? skip : step.secondaryButton;
  return (
    <VantorStyledFooter>
      {secondary && (
        <VantorFooterButton
          key={secondary.text}
          text={secondary.text}
          contentDescription="secondaryButtonDesc"
          disabled={disabled}
          action={() => dispatch(secondary.action())}
        />
      )}
      {primary && (
        <VantorFooterButton
          key={primary.text}
          primary
          text={primary.text}
          contentDescription="primaryButtonDesc"
          disabled={disabled}
          action={() => dispatch(primary.action())}
        />
      )}
    </VantorStyledFooter>
  );
}

/** Leads the user through the installation of companion apps, one after the other. */
export default function AppsWizardView({ navigation }: ScreenProps) {
  const state = useSlice(appsWizardSlice);
  const styles = getWizardStyles(useTheme());
  useWizard(navigation);
  const { apps, errors, warnings, currentStep, isContentVisible, isLoadingSpinnerVisible, loadingSpinnerInfo } = state;
  const step = currentStepOf(state);
  const app = currentAppOf(state);
  const steps = app ? listedSteps(app) : [];
  // After a failed download the step is still "downloadInProgress", though nothing is under way.
  const hasBrokenOff = currentStep === 'downloadInProgress' && errors.length > 0;

  return (
    <>
      <VantorStyledContainer>
        <VantorStyledContent contentContainerStyle={styles.content}>
          {errors.map((text) => (
            <ErrorNotification key={text} text={text} />
          ))}
          {warnings.map((text) => (
            <WarningNotification key={text} text={text} />
          ))}
          {app && apps.length > 1 && (
            <StepIndicator
              name="App"
              labels={apps.map(({ nameShort }) => nameShort)}
              done={apps.map(({ isInstalled }) => isInstalled === true)}
              position={apps.indexOf(app)}
            />
          )}
          {isContentVisible && step && !hasBrokenOff && <Text style={styles.text}>{step.information}</Text>}
          {isContentVisible && <Choice {...state} />}
          {isLoadingSpinnerVisible && <VantorLoadingComponent infoText={loadingSpinnerInfo} />}
          {step?.warningInfo && <WarningNotification text={step.warningInfo} />}
        </VantorStyledContent>
        {app && (
          <StepIndicator
            name="Step"
            labels={steps.map(([, label]) => label)}
            position={steps.findIndex(([name]) => name === currentStep)}
          />
        )}
      </VantorStyledContainer>
      {step && <Buttons step={step} hasErrors={errors.length > 0} disabled={!isContentVisible} />}
    </>
  );
}
