import { Reducer } from '../../base/capabilities/model';
import { injectReducer, reducerExists } from '../../base/capabilities/reducerRegistry';
import { getDrawerLockedRoutes, getRoutes, routeExists } from '../../base/capabilities/routeRegistry';
import { getStore } from '../../base/holders/storeHolder';
import { sliceOf } from '../../base/store';
import { newContactSlice } from '../capabilities/Rma/NewContact/slice';
import { commonDataStateActions } from '../frame/session';
import { loadCapabilities } from './loadCapabilities';
import { registerWayIn } from './registerCapabilities';
import { configureStore } from './store';

test('the app is put together from its capabilities, the core first', () => {
  expect(getStore()).toBeUndefined();
  registerWayIn();
  const store = configureStore();
  expect(routeExists('RmaSearch'), 'before the sign-in').toBe(false);
  loadCapabilities();
  loadCapabilities();

  const names = Object.keys(getRoutes());
  expect(names[0]).toBe('LoadingView');
  expect(names.indexOf('VectorIconsViewerScreen')).toBeLessThan(names.indexOf('ManagementReports'));
  expect(names.indexOf('ManagementReports')).toBeLessThan(names.indexOf('RmaSearch'));
  expect(names.indexOf('RmaSearch')).toBeLessThan(names.indexOf('JobStatus'));
  expect(Object.keys(getDrawerLockedRoutes())).toEqual([
    'LoadingView',
    'Login',
    'FirstAppRunView',
    'ForcedModuleSwitchScreen',
    'LockedFeedbackView',
  ]);
  expect(routeExists('')).toBe(false);

  expect(configureStore()).toBe(store);
  expect(store.getState().commonDataState.routeState.routeName).toBe('Login');
});

test.each([
  ['is there when its user signs in again', 'ENGINEER', 'Ann'],
  ['is gone when its user has signed out', '', ''],
  ['is gone when somebody else signs in after the end of the session', 'CUSTOMER', ''],
])('what was typed into a form %s', async (_, signum, left) => {
  const store = configureStore();
  const { setLoggedUser, resetAfterLogout } = commonDataStateActions;
  await store.dispatch(setLoggedUser({ signum: 'ENGINEER' }));
  store.dispatch(newContactSlice.actions.FORM_UPDATE_INPUT_VALUE({ inputName: 'firstName', inputValue: 'Ann' }));
  if (signum) await store.dispatch(setLoggedUser({ signum }));
  else store.dispatch(resetAfterLogout());
  expect(sliceOf(store.getState(), newContactSlice).inputs.firstName.value).toBe(left);
});

test('when two slices have the same name, the first one stays', () => {
  const first = (state = 'first') => state;
  injectReducer(new Reducer('twice', undefined));
  expect(reducerExists('twice')).toBe(false);
  injectReducer(new Reducer('twice', first));
  injectReducer(new Reducer('twice', (state = 'second') => state));
  expect(reducerExists('twice')).toBe(true);
});
