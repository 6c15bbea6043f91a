import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { getStore } from '../base/holders/storeHolder';
import type { RouteParams, Screen } from '../base/navigation';
import { ModalWindowHost, modalWindowSlice } from '../components/ModalWindow';
import { createStore, fakeNavigation } from './session';

/** What a store needs beside the screen's own slice: `createStore({ ...withWindows, [feature.NAME]: feature.reducer })`. */
export const withWindows = { [modalWindowSlice.NAME]: modalWindowSlice.reducer };

/** Opens a screen on the held store, with parameters, as the navigator does. The user can leave it and come back. */
export function openScreen(Shown: Screen, params: RouteParams = {}) {
  const listeners: Record<'focus' | 'blur', Set<() => void>> = { focus: new Set(), blur: new Set() };
  const tell = (event: 'focus' | 'blur') =>
    act(async () => {
      for (const listener of listeners[event]) listener();
    });
  let isFocused = true;
  const navigation = {
    ...fakeNavigation('Screen', params),
    isFocused: () => isFocused,
    addListener: (event: 'focus' | 'blur', listener: () => void) => {
      listeners[event].add(listener);
      return () => void listeners[event].delete(listener);
    },
  };
  const { unmount } = render(
    <Provider store={(getStore() ?? createStore(withWindows)) as never}>
      <ModalWindowHost />
      <Shown navigation={navigation} />
    </Provider>,
  );
  return {
    navigation,
    close: unmount,
    leave: () => {
      isFocused = false;
      return tell('blur');
    },
    comeBack: () => {
      isFocused = true;
      return tell('focus');
    },
  };
}
