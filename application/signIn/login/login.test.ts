import { Logger } from '../../../base/log/Logger';
import { sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { setToastHost } from '../../../base/utils/vantorToast';
import { type ModalWindowState, modalWindowSlice } from '../../../components/ModalWindow';
import { createStore } from '../../../test/session';
import { uploadSlackLogs } from '../../data/deviceLog';
import { commonDataStateTypes } from '../../frame/session';
import { ErrorType, type ErrorTypeCode, errorHandler, FMError, handleError, tellFailure } from './errors';
import {
  getControlsInOfflineMode,
  getControlsInOnlineMode,
  setAuthenticationStarted,
  showError,
  toggleSpinner,
  updateInputValidationWithValidatorsList,
  updateInputValue,
} from './formActions';
import { sendReport } from './sendReport';
import { type LoginState, loginSlice } from './slice';

vi.mock('../../data/deviceLog', async (original) => ({ ...(await original<object>()), uploadSlackLogs: vi.fn() }));

const phone = () => {
  const store = createStore({
    [loginSlice.name]: loginSlice.reducer,
    [modalWindowSlice.NAME]: modalWindowSlice.reducer,
  });
  return { store, login: () => sliceOf(store.getState(), loginSlice) };
};

const spinner = { isSpinnerVisible: true, spinnerDescription: 'Logging in', errors: ['Old'] };
const form = { ...spinner, isSpinnerVisible: false, spinnerDescription: '' };

const changes: readonly [string, Partial<LoginState>, Parameters<typeof toggleSpinner>, Partial<LoginState>][] = [
  ['a running sign-in keeps the spinner', { ...spinner, authenticationStarted: true }, [false], { errors: [] }],
  ['the spinner disappears and leaves the errors', spinner, [false], { isSpinnerVisible: false, errors: ['Old'] }],
  ['a shown spinner keeps its text', spinner, [true, 'New'], spinner],
  ['a new attempt clears the errors', form, [true, 'New'], { errors: [], spinnerDescription: 'New' }],
  ['without an argument the spinner flips', form, [], { isSpinnerVisible: true }],
];

test.each(changes)('%s', (_, before, wish, after) => {
  const state = { ...loginSlice.reducer(undefined, { type: '' }), ...before };
  expect(loginSlice.reducer(state, toggleSpinner(...wish))).toMatchObject({ isSpinnerVisible: true, ...after });
});

test('only fields that the current form shows can make it invalid', async () => {
  const { store, login } = phone();
  const bad = () => updateInputValidationWithValidatorsList('pin', '1', [() => ['Too short']]);
  await store.dispatch(getControlsInOnlineMode());
  store.dispatch(bad());
  expect(login().formValid).toBe(true);

  await store.dispatch(getControlsInOfflineMode());
  store.dispatch(updateInputValue('pin', 1));
  store.dispatch(bad());
  expect(login()).toMatchObject({ formValid: false, inputs: { pin: { value: '1', validationText: ['Too short'] } } });

  await store.dispatch(getControlsInOnlineMode());
  expect(login().inputs.pin).toEqual({ value: '1', isSecure: true, isValid: true, isEnabled: false });
});

test('an error disappears when the other form takes its place', async () => {
  const { store, login } = phone();
  store.dispatch(showError('At the start'));
  await store.dispatch(getControlsInOfflineMode());
  expect(login().errors).toEqual(['At the start']);
  store.dispatch(showError('Wrong PIN'));
  await store.dispatch(getControlsInOfflineMode());
  expect(login().errors).toContain('Wrong PIN');
  await store.dispatch(getControlsInOnlineMode());
  expect(login().errors).toEqual([]);
});

const fm = (type: ErrorTypeCode) => new FMError(type, 'for the log');

test.each([
  [fm(ErrorType.DatabaseDecryptionError), 'IncorrectUser', 'reinitialize'],
  [fm(ErrorType.DeviceNotRegistered), 'DeviceNotRegistered', 'reinitialize'],
  [fm(ErrorType.IdentityTokenError), 'IdentityTokenError'],
  [fm(ErrorType.OnlineServiceConnection), 'OnlineServiceConnectionError'],
  [fm(ErrorType.AzureAuthError), 'AzureAuthError'],
  [fm(ErrorType.AzureTokenExchangeError), 'TokenExchangeError'],
  [fm(ErrorType.OfflineLoginError), 'UnknownError'],
  [fm(ErrorType.NoError), 'UnknownError', 'nothing of its own'],
  [new Error('anything'), 'UnknownError'],
  ['a plain text', 'UnknownError'],
  [undefined, 'UnknownError'],
] as [unknown, string, string?][])('%s is shown as "%s"', (error, key, more) => {
  const { store, login } = phone();
  expect(handleError(error, store.dispatch)).toBe(more !== 'nothing of its own');
  expect(login()).toMatchObject({
    errors: [t(`Login.${key}`)],
    isSpinnerVisible: false,
    reinitializeVisible: more === 'reinitialize',
    sendReportVisible: more !== 'reinitialize',
  });
});

describe('a failed sign-in', () => {
  const fail = (error: unknown) => {
    vi.stubGlobal('fetch', async () => new Response('', { status: 200 }));
    const { store, login } = phone();
    store.dispatch(toggleSpinner(true));
    store.dispatch(setAuthenticationStarted(true));
    errorHandler(error, store.dispatch);
    return login();
  };
  afterEach(() => vi.unstubAllGlobals());

  test('that the user cancelled shows a toast and no error in the form', () => {
    const toast = vi.fn();
    setToastHost(toast);
    const [warn, error] = [vi.spyOn(Logger.prototype, 'warn'), vi.spyOn(Logger.prototype, 'error')];
    expect(fail(fm(ErrorType.AzureAuthCancelled))).toMatchObject({ errors: [], isSpinnerVisible: false });
    expect(toast).toHaveBeenCalledWith({ text: 'Authentication cancelled', duration: 3000, withButton: false });
    expect([warn, error].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
    setToastHost(undefined);
  });

  test('while the network was lost does not blame the service', () => {
    const { store, login } = phone();
    store.dispatch(commonDataStateTypes.UPDATE_OFFLINE_MODE({ isOfflineMode: true }));
    tellFailure(new FMError(ErrorType.IdentityTokenError, 'No token', { isUnanswered: true }), store.dispatch);
    expect(login().errors).toEqual(['Network connection error.']);
  });

  test.each([
    ['Network request failed', 'NetworkError'],
    ['network request failed', 'TokenExchangeError'],
  ])('for the reason "%s" says %s', (message, key) => {
    const { errors } = fail(new FMError(ErrorType.AzureTokenExchangeError, `"${message}"`));
    expect(errors).toEqual([t(`Login.${key}`)]);
  });
});

test('each failure is shown, also when the same one comes again', () => {
  const { store, login } = phone();
  for (const text of ['One', 'One']) store.dispatch(showError(text));
  expect(login().errors).toEqual(['One', 'One']);
});

test('"sent" appears only when the report has arrived, and then the report is not offered again', async () => {
  const { store, login } = phone();
  const dialog = () => store.getState()[modalWindowSlice.NAME] as ModalWindowState;
  vi.mocked(uploadSlackLogs).mockRejectedValueOnce(new Error('no answer'));
  await store.dispatch(sendReport());
  expect(dialog().isModalVisible).toBe(false);

  await store.dispatch(sendReport());
  expect(dialog().title).toBe(t('Commons.ReportHasBeenSentTitle'));
  expect(login().sendReportVisible).toBe(true);
  dialog().buttons?.[0]?.onPress?.({} as never);
  expect(login().sendReportVisible).toBe(false);
});
