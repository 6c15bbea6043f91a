import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Navigation } from '../../base/navigation';
import type { CodeCameraProps } from '../../device/scanner/contract';
import { type ShellParts, setShellParts } from '../shellParts';
import { Text } from '../Text';
import { type BarCodeReadRequest, BarCodeScannerFeature } from '.';
// Load the screen's code now, so that no test waits for it.
import './BarCodeScannerView';

const camera = vi.hoisted(() => ({
  isAllowed: true,
  props: undefined as CodeCameraProps | undefined,
  vibrate: vi.fn(),
}));
vi.mock('../../device/vibration', () => ({ vibrate: camera.vibrate }));
vi.mock('../../device/scanner', () => ({
  scanner: {
    requestPermission: async () => camera.isAllowed,
    hasPermission: async () => camera.isAllowed,
    loadCamera: async () => ({
      default: (props: CodeCameraProps) => {
        camera.props = props;
        return <Text>picture</Text>;
      },
    }),
  },
}));

const taken: unknown[] = [];
const takeIn = (state = {}, action: { readonly type: string; readonly data?: string }) => {
  if (action.type === 'form/CODE') taken.push(action.data);
  return state;
};
const callback = (_: string, data: string) => ({ type: 'form/CODE', data });

const goBack = vi.fn();
setShellParts({ BackButton: () => <Text>Back</Text> } as unknown as ShellParts);

async function open(request: Partial<BarCodeReadRequest> | undefined) {
  const store = configureStore({ reducer: { barCodeScanner: BarCodeScannerFeature.reducer, form: takeIn } });
  const navigation = {
    state: { params: { barCodeReadRequest: request } },
    goBack,
    addListener: () => () => {},
  } as unknown as Navigation;
  render(
    <Provider store={store}>
      <BarCodeScannerFeature.View navigation={navigation} />
    </Provider>,
  );
  await screen.findByText('Back');
  await act(async () => {});
}

const see = (data: string) => act(async () => camera.props?.onRead({ data }));

beforeEach(() => {
  taken.length = 0;
  camera.isAllowed = true;
  goBack.mockClear();
  camera.vibrate.mockClear();
});

test('a code that the camera sees several times is only taken once', async () => {
  await open({ inputId: 'serial', callback });
  await act(async () => {
    for (const data of ['TU8', 'TU8', 'TU9']) camera.props?.onRead({ data });
  });
  await see('TU8');
  expect(taken).toEqual(['TU8']);
  expect(goBack).toHaveBeenCalledOnce();
  expect(camera.vibrate).toHaveBeenCalledExactlyOnceWith(500);
});

test('the screen that asked for the code can open the next one itself', async () => {
  await open({ inputId: 'serial', callback, noBackNavigation: true });
  await see('TU8');
  expect(taken).toEqual(['TU8']);
  expect(goBack).not.toHaveBeenCalled();
});

test('after a code that was not accepted, the scanner reads the next one', async () => {
  const failing = vi.fn(callback).mockImplementationOnce(() => {
    throw new Error('No such part');
  });
  await open({ inputId: 'serial', callback: failing });
  await see('TU8');
  expect(goBack).not.toHaveBeenCalled();
  await see('TU9');
  expect(taken).toEqual(['TU9']);
  expect(goBack).toHaveBeenCalledOnce();
});

test('whoever allows the camera in the settings finds its picture on their return', async () => {
  camera.isAllowed = false;
  await open({ inputId: 'serial', callback });
  expect(screen.queryByText('picture')).toBeNull();
  camera.isAllowed = true;
  fireEvent(document, new Event('visibilitychange'));
  expect(await screen.findByText('picture')).toBeVisible();
});

test('without a camera the user types the code', async () => {
  camera.isAllowed = false;
  await open({ inputId: 'serial', callback });
  expect(screen.getByText('To use barcode scanning you must grant Camera permission')).toBeVisible();
  expect(screen.queryByText('picture')).toBeNull();
  fireEvent.change(screen.getByLabelText('Type the code'), { target: { value: ' TU8 ' } });
  await act(async () => fireEvent.click(screen.getByText('Submit')));
  expect(taken).toEqual(['TU8']);
});
