import { createSlice } from '@reduxjs/toolkit';
import App from '../../application/start/App';
import { capabilityList } from '../../application/start/capabilityList';
import { type Capability, capabilityOf, featureOf, type ListedScreen } from '../../base/capabilities/model';
import { lazyScreen } from '../../base/lazyScreen';
import { trackScreenTitle } from '../../base/statistics';
import { registerRoot } from '../../device/root';

const SCREENS = 60;
const TEXTS = 34;

const numbered = <Value>(count: number, make: (number: number) => Value) =>
  Object.fromEntries(Array.from({ length: count }, (_, number) => [`Number${number}`, make(number)]));

function screen(number: number): ListedScreen {
  const name = `Screen${number}`;
  const initialState = { items: [], loading: 0 };
  const reducers = numbered(10, () => (state: typeof initialState) => state);
  const slice = createSlice({ name, initialState, reducers });
  const View = lazyScreen(async () => ({ default: () => null }), {
    SCREEN_PATH: `/Screens/${name}`,
    SCREEN_TITLE: trackScreenTitle(`${name}.Number0`),
  });
  return { ...featureOf(slice, View), texts: { [name]: numbered(TEXTS, (text) => `What text ${text} says`) } };
}

// The app, when it has that many screens more. It reads the list when it is first used, which is below.
(capabilityList as Capability[]).push(capabilityOf({ screens: numbered(SCREENS, screen) }));
registerRoot('plenarmobile', App);
