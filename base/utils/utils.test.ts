import { commonDataState } from '../../application/frame/session';
import { deviceInformation } from '../../device/info';
import { createStore } from '../../test/session';
import { InfrastructureModules, setInfrastructureModule } from '../holders/InfrastructureModules';
import { getNavigation } from '../holders/NavigationHolder';
import { callIfFunc, doWhenOnline } from './CallbackUtil';
import { deviceInfoPropsAsync } from './deviceInfo';
import { jwtPayload } from './jwtPayload';
import { joinWithoutUselessSeparators, removeDuplicatesBy } from './stringUtils';
import { setToastHost, type Toast, vantorToast } from './vantorToast';

test("somebody else's callback cannot break its caller", () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(callIfFunc((one: number, other: number) => one + other, 1, 2)).toBe(3);
  expect(callIfFunc(undefined)).toBeUndefined();
  expect(error).not.toHaveBeenCalled();
  callIfFunc(() => {
    throw new Error('Broken');
  });
  expect(error).toHaveBeenCalledExactlyOnceWith('[CallbackUtil] callIfFunc_func: Broken');
});

test('without a network the substitute runs in place of what needs one', async () => {
  const store = createStore();
  const online = async () => 'online';
  expect(await doWhenOnline(online, async () => 'offline')).toBe('online');

  store.dispatch(commonDataState.actions.updateOfflineMode(true));
  expect(await doWhenOnline(online, async () => 'offline')).toBe('offline');
  expect(await doWhenOnline(online)).toBeUndefined();
  await expect(doWhenOnline(online, () => Promise.reject(new Error('Broken')))).rejects.toThrow('Broken');
});

test('texts are joined without gaps, and lists keep the first of each kind', () => {
  expect(joinWithoutUselessSeparators(['a', '', 'b', undefined, 0, 7], ', ')).toBe('a, b, 7');
  expect(joinWithoutUselessSeparators([])).toBe('');
  expect(removeDuplicatesBy(({ type }) => type, [{ type: 1, at: 1 }, { type: 2 }, { type: 1, at: 3 }])).toEqual([
    { type: 1, at: 1 },
    { type: 2 },
  ]);
});

test('a size that the platform cannot tell does not cost the rest', async () => {
  vi.spyOn(deviceInformation, 'totalMemory').mockResolvedValue(1_572_864);
  vi.spyOn(deviceInformation, 'freeDiskStorage').mockRejectedValue(new Error('unknown'));
  expect(await deviceInfoPropsAsync()).toMatchObject({
    totalMemory: '1572864 B (2 MB)',
    freeDiskStorage: '0 B (0 MB)',
    deviceId: deviceInformation.deviceId(),
  });
});

test('toasts reach whoever draws them, and empty ones nobody', () => {
  const shown: Toast[] = [];
  vantorToast.showShortToast('Lost');
  setToastHost((toast) => void shown.push(toast));
  vantorToast.showShortToast('Saved');
  vantorToast.showCustomToast({ text: '', duration: 1 });
  setToastHost(undefined);
  expect(shown).toEqual([{ text: 'Saved', duration: 3000, withButton: true }]);
});

test('a token tells whom it names, in any alphabet', () => {
  const part = btoa(String.fromCharCode(...new TextEncoder().encode('{"name":"Åsa Ž?>"}')));
  expect(jwtPayload(`x.${part.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')}.y`)).toEqual({
    name: 'Åsa Ž?>',
  });
});

test('only existing hooks are filled', () => {
  const setAuthToken = () => ({ type: 'x' });
  for (const path of ['', 'Unknown.setAuthToken', 'constructor.prototype']) setInfrastructureModule(path, setAuthToken);
  setInfrastructureModule('Request.setAuthToken', setAuthToken);
  setInfrastructureModule('Request.setAuthToken', undefined);

  expect(InfrastructureModules.Request.setAuthToken).toBe(setAuthToken);
  expect(Object.keys(InfrastructureModules)).toEqual(['Request', 'DatabaseSyncDataSynchronizer']);
  expect(getNavigation()).toBeUndefined();
});
