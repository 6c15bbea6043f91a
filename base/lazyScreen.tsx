import type { ComponentType } from 'react';
import { lazyView, type Missing } from './lazyView';
import type { Screen, ScreenProps } from './navigation';
import { trackScreenDecorator } from './statistics';

type Load = () => Promise<{ default: ComponentType<ScreenProps> }>;
type Statics = Pick<Screen, 'navigationOptions' | 'SCREEN_PATH' | 'SCREEN_TITLE'>;

let MissingScreen: Missing | undefined;

/** Start-up says here what stands in the place of a screen whose code could not be loaded. */
export function setMissingScreen(view: Missing): void {
  MissingScreen = view;
}

/**
 * A screen whose code is loaded when it is first opened, so that the start does not grow with the number of screens.
 * `statics` holds what the navigator and the statistics need before that. A screen with a path is counted each time it
 * is shown.
 */
export function lazyScreen(load: Load, statics: Statics = {}): Screen {
  const View: Screen = Object.assign(
    lazyView(load, undefined, () => MissingScreen),
    statics,
  );
  return statics.SCREEN_PATH ? trackScreenDecorator(View) : View;
}
