import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type AppThunk, sliceOf } from '../../../base/store';
import { ModalWindowHost, modalWindowSlice } from '../../../components/ModalWindow';
import { appProcess } from '../../../device/app';
import { createStore, fakeNavigation } from '../../../test/session';
import { CodePushService } from '../../data/modules';
import { ModulesListFeature } from '.';
import ModulesListView from './ModulesListView';
import { modulesListActions as actions } from './modulesListActions';
import { type DeploymentOption, modulesListSlice, types } from './slice';

const option = (name: string, more: Partial<DeploymentOption> = {}): DeploymentOption => ({
  name,
  key: name,
  downloaded: true,
  haveDb: true,
  current: false,
  disabled: false,
  ...more,
});

function show(params = {}, rows = [option('Europe'), option('Beta', { test: true })]) {
  const { NAME: MODAL, reducer: modal } = modalWindowSlice;
  const store = createStore({ [modulesListSlice.name]: modulesListSlice.reducer, [MODAL]: modal });
  vi.spyOn(actions, 'enterList').mockImplementation(() => async (dispatch) => {
    await Promise.resolve();
    dispatch(types.LOAD_DEPLOYMENT_OPTIONS({ deploymentOptions: rows }));
  });
  const navigation = fakeNavigation('ModulesListScreen', params);
  const draw = (content: ReactNode) => (
    <Provider store={store}>
      <ModalWindowHost />
      {content}
    </Provider>
  );
  render(draw(<ModulesListView navigation={navigation} />));
  return { store, navigation, draw };
}

test('test modules stay hidden until the user wants to see them', async () => {
  show();
  expect(await screen.findByText('Europe')).toBeVisible();
  expect(screen.queryByText('Beta/TEST')).toBeNull();
  fireEvent.click(screen.getByRole('switch'));
  expect(await screen.findByText('Beta/TEST')).toBeVisible();
});

test('a user can ask for a new database also without a long press', async () => {
  vi.spyOn(CodePushService, 'getPackageInfo').mockResolvedValue(undefined);
  show();
  fireEvent.click(await screen.findByLabelText('Europe information'));
  fireEvent.click(await screen.findByText('Reinitialize'));
  expect(await screen.findByText('Reinitialization for "Europe" module')).toBeVisible();
});

test('a message that the user closed stays away, but the next one shows', async () => {
  const { store } = show();
  await screen.findByText('Europe');
  store.dispatch(actions.showError('No space'));
  fireEvent.click(await screen.findByText('Close'));
  expect(screen.queryByText('No space')).toBeNull();
  store.dispatch(actions.showError('No package'));
  expect(await screen.findByText(/No package/)).toBeVisible();
});

const tasks = ['promptModulesReinitialization', 'downloadApplications', 'synchronizeApplications'] as const;

test.each([
  [{ modulesToReinitialize: ['5d'], automaticDownload: 'true' }, ['promptModulesReinitialization']],
  [{ automaticDownload: 'true', automaticRefresh: 'true' }, ['downloadApplications']],
  [{ modulesToReinitialize: [], automaticRefresh: 'true' }, ['synchronizeApplications']],
  [{ automaticDownload: true }, []],
])('opened with %j it does %j', async (params, expected) => {
  const done: string[] = [];
  for (const name of tasks) {
    vi.spyOn(actions, name).mockImplementation(
      (): AppThunk<Promise<never>> => async (_, getState) => {
        // Downloading everything needs the rows of the list.
        const { deploymentOptions } = sliceOf(getState(), modulesListSlice);
        if (deploymentOptions.length > 0) done.push(name);
        return undefined as never;
      },
    );
  }
  show(params);
  await screen.findByText('Europe');
  expect(done).toEqual(expected);
});

test('a user who lost the running module can only leave the app, and the next start runs the default one', async () => {
  const exit = vi.spyOn(appProcess, 'exit').mockReturnValue();
  localStorage.setItem('activeModuleId', '5d0000000000000000000001');
  const { navigation, draw } = show({ activeModuleRemoved: true });
  expect(await screen.findByRole('alert')).toHaveTextContent(/was removed or disabled/);

  const { navigationOptions } = ModulesListFeature.ForcedModuleSwitchScreen;
  const options = typeof navigationOptions === 'function' ? navigationOptions({ navigation }) : navigationOptions;
  expect(options.drawerLockMode).toBe('locked-closed');
  render(draw(options.headerLeft));
  fireEvent.click(screen.getByLabelText('Back'));
  fireEvent.click((await screen.findAllByText('Yes'))[0] as HTMLElement);
  await vi.waitFor(() => expect(exit).toHaveBeenCalledOnce());
  expect(localStorage.getItem('activeModuleId')).toBe('0'.repeat(24));
});
