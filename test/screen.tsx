import { act, fireEvent, render, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { commonDataStateActions } from '../application/frame/session';
import { signedInUserId } from '../application/frame/session/signedInUser';
import { forOneUser } from '../application/start/forOneUser';
import type { Capability } from '../base/capabilities/model';
import { getRoutes, injectRoute } from '../base/capabilities/routeRegistry';
import { getStore } from '../base/holders/storeHolder';
import type { AppThunk, SliceReducer } from '../base/store';
import { injectLocale, registerLocales } from '../base/texts';
import { ModalWindowHost, modalWindowSlice } from '../components/ModalWindow';
import { fakeNavigation } from './session';

/** Registers a capability's texts and screens. Gives the slices that a store needs for them, as start-up makes them. */
export function install({ locales, reducers, routes }: Capability): Readonly<Record<string, SliceReducer>> {
  for (const locale of locales) injectLocale(locale, true);
  registerLocales();
  for (const route of routes) injectRoute(route);
  const own = reducers.map(({ name, content }) => [name, content && forOneUser(name, content)] as const);
  return Object.fromEntries([...own.toReversed(), [modalWindowSlice.NAME, modalWindowSlice.reducer]]);
}

/** Opens a screen of an installed capability, as the navigator does. The test can leave it and come back. */
export function openScreen(routeName: string, params: object = {}) {
  const Shown = getRoutes()[routeName]?.screen;
  const store = getStore();
  if (!Shown || !store) throw new Error(`There is no screen ${routeName}, or no store`);
  const listeners = { focus: new Set<() => void>(), blur: new Set<() => void>() };
  const tell = (event: 'focus' | 'blur') =>
    act(async () => {
      for (const listener of listeners[event]) listener();
    });
  let isFocused = true;
  const navigationWith = (given: object) => ({
    ...fakeNavigation(routeName, given),
    isFocused: () => isFocused,
    addListener: (event: 'focus' | 'blur', listener: () => void) => {
      listeners[event].add(listener);
      return () => void listeners[event].delete(listener);
    },
  });
  const navigation = navigationWith(params);
  const drawn = (by: typeof navigation) => (
    <Provider store={store as never}>
      <ModalWindowHost />
      <Shown navigation={by} />
    </Provider>
  );
  const { unmount, rerender } = render(drawn(navigation));
  return {
    navigation,
    close: unmount,
    /** Navigates to the screen while it is open, with new parameters. */
    openAgain: (changed: object) => rerender(drawn(navigationWith({ ...params, ...changed }))),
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

/** The user signs out, or their session ends and another one signs in. Then it is their turn again. */
export async function signOutAndIn(another?: string): Promise<void> {
  const { setLoggedUser, resetAfterLogout } = commonDataStateActions;
  const signum = signedInUserId();
  const happen = (step: AppThunk<unknown>) => act(async () => void (await getStore()?.dispatch(step)));
  await happen(another ? setLoggedUser({ signum: another }) : (dispatch) => dispatch(resetAfterLogout()));
  await happen(setLoggedUser({ signum }));
}

/** Puts a finger on something and leaves it there. What has just been drawn begins to listen a moment later. */
export async function holdDown(element: Element, position?: MouseEventInit): Promise<void> {
  await act(async () => {});
  fireEvent.mouseDown(element, position);
}

/** Finds a button by its whole text or label. On a large screen this is much quicker than looking for its role. */
export function buttonNamed(name: string | RegExp): HTMLButtonElement {
  const isMeant = (button: HTMLButtonElement) => {
    const text = button.getAttribute('aria-label') ?? button.textContent;
    return typeof name === 'string' ? text === name : name.test(text);
  };
  const found = [...document.querySelectorAll('button')].find(isMeant);
  if (!found) throw new Error(`There is no button ${name}`);
  return found;
}

/**
 * Presses until it has worked: the app ignores a press while it is busy, and one that follows another too soon. On a slow
 * machine, a press after it has worked would do it twice.
 */
export const pressUntil = (press: () => unknown, hasWorked: () => unknown): Promise<void> =>
  waitFor(() => {
    try {
      hasWorked();
    } catch (error) {
      press();
      throw error;
    }
  });
