import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useAppDispatch, useAppSelector, useSlice } from '../../../base/hooks';
import { type Navigation, paramsOf, type Routes, type ScreenProps } from '../../../base/navigation';
import { EVENT_CATEGORIES } from '../../../base/statistics';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { ErrorNotification } from '../../../components/ErrorNotification';
import { LoadingOverlay } from '../../../components/LoadingOverlay';
import { onControls, Text } from '../../../components/Text';
import { useSpoken } from '../../../components/Text/spoken';
import { type ThemeName, withTheme } from '../../../components/theme';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorList } from '../../../components/VantorList';
import { VantorStyledContainer } from '../../../components/VantorStyledContainer';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { VantorSwitch } from '../../../components/VantorSwitch';
import { DEFAULT_APPLICATION_ID } from '../../data/modules';
import { ModuleListModal } from './ModuleListModal';
import { type ModuleHandlers, ModuleListRow } from './ModuleListRow';
import { modulesListActions as actions } from './modulesListActions';
import { type DeploymentOption, modulesListSlice } from './slice';
import { getModulesStyles } from './styles';

type Params = Routes['ModulesListScreen'];

const DONE: Params = { modulesToReinitialize: undefined, automaticDownload: undefined, automaticRefresh: undefined };

function taskOf({ modulesToReinitialize, automaticDownload, automaticRefresh }: Params): AppThunk<unknown> | undefined {
  if (modulesToReinitialize?.length) return actions.promptModulesReinitialization(modulesToReinitialize);
  if (automaticDownload === 'true') return actions.downloadApplications();
  if (automaticRefresh === 'true') return actions.synchronizeApplications();
  return undefined;
}

/** Loads the list, then does what the screen was opened for. A notification can also ask for that while it is open. */
function useTask(navigation: Navigation): void {
  const dispatch = useAppDispatch();
  const { activeModuleRemoved, modulesToReinitialize, automaticDownload, automaticRefresh } =
    paramsOf<'ModulesListScreen'>(navigation);
  const loaded = useRef<Promise<unknown>>(undefined);
  useEffect(() => {
    loaded.current = dispatch(actions.enterList());
    return () => dispatch(actions.leaveList());
  }, [dispatch]);
  useEffect(() => {
    if (activeModuleRemoved) actions.attachExitAction();
  }, [activeModuleRemoved]);
  useEffect(() => {
    const task = taskOf({ modulesToReinitialize, automaticDownload, automaticRefresh });
    if (!task) return;
    // Forget the task, so that the same one can come again.
    navigation.setParams<'ModulesListScreen'>(DONE);
    // Wait for the list, since downloading everything needs its rows.
    void loaded.current?.then(() => dispatch(task));
  }, [dispatch, navigation, modulesToReinitialize, automaticDownload, automaticRefresh]);
}

const keyOf = ({ key }: DeploymentOption) => key ?? '';

function useHandlers(): ModuleHandlers {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      onDownload: (option) => void dispatch(actions.downloadApplications([option])),
      onReinitialize: (option) => dispatch(actions.confirmReinitialization(option)),
      onSwitch: (option) => void dispatch(actions.switchDeployment(option)),
      onInfo: (option) => void dispatch(actions.displayInfo(option)),
    }),
    [dispatch],
  );
}

/** Lists the modules that the user may use. It shows which one runs, and what the phone has of the others. */
const ModulesListView = withTheme(({ theme, navigation }: ScreenProps & { readonly theme: ThemeName }) => {
  useTask(navigation);
  const dispatch = useAppDispatch();
  const state = useSlice(modulesListSlice);
  const { deploymentOptions, testDeployments, isSpinnerVisible, spinnerDescription, downloadInProgress } = state;
  const shown = useMemo(
    () => deploymentOptions.filter(({ test }) => testDeployments || !test),
    [deploymentOptions, testDeployments],
  );
  const hasSwitch = testDeployments || shown.length < deploymentOptions.length;
  const errors = [...new Set(state.errors)].join('\n');
  const result = isSpinnerVisible || errors ? '' : spinnerDescription;
  useSpoken(result);
  const isDefault = useAppSelector(({ commonDataState }) => commonDataState.activeModuleId) === DEFAULT_APPLICATION_ID;

  const handlers = useHandlers();
  const draw = useCallback((option: DeploymentOption) => <ModuleListRow item={option} {...handlers} />, [handlers]);
  const refresh = useCallback(() => void dispatch(actions.synchronizeApplications()), [dispatch]);

  return (
    <>
      <VantorStyledContainer style={{ padding: 0 }}>
        {hasSwitch && (
          <VantorSwitch
            text={t('CodePush.TestApplications')}
            value={testDeployments}
            action={() => dispatch(actions.toggleTestDeployments())}
          />
        )}
        {paramsOf<'ModulesListScreen'>(navigation).activeModuleRemoved && (
          <ErrorNotification text={t('CodePush.ActiveModuleRemoved')} />
        )}
        {isDefault && shown.length > 1 && (
          // With the largest texts it would leave the list no room on a small phone.
          <Text {...onControls} style={getModulesStyles(theme).hint}>
            {t('CodePush.ChooseModule')}
          </Text>
        )}
        <VantorList data={shown} keyExtractor={keyOf} customElementRenderer={draw} onRefresh={refresh} />
        {result !== '' && (
          <Text role="status" style={getModulesStyles(theme).result}>
            {result}
          </Text>
        )}
      </VantorStyledContainer>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('CodePush.DownloadAll')}
          trackingCategory={EVENT_CATEGORIES.GENERAL}
          disabled={isSpinnerVisible || !downloadInProgress}
          action={() => void dispatch(actions.downloadApplications())}
        />
      </VantorStyledFooter>
      <LoadingOverlay loading={isSpinnerVisible} infoText={spinnerDescription} />
      {errors !== '' && <ModuleListModal key={errors} isModalVisible title={t('Commons.Error')} text={errors} />}
    </>
  );
});

export const { synchronizeApplications } = actions;

export default ModulesListView;
