import { type ComponentType, lazy, Suspense } from 'react';
import type { Screen, ScreenProps } from '../../base/navigation';
import { trackScreenDecorator } from '../../base/statistics';

type Load = () => Promise<{ default: ComponentType<ScreenProps> }>;
type Statics = Pick<Screen, 'navigationOptions' | 'SCREEN_PATH' | 'SCREEN_TITLE'>;

const loads: Load[] = [];

/**
 * A screen whose code is loaded when it is first opened, so that the start does not grow with the number of screens.
 * What the navigator and the statistics need before that stands in `statics`.
 * A screen with a path is counted each time it is shown.
 */
export function lazyScreen(load: Load, statics: Statics = {}): Screen {
  loads.push(load);
  const Loaded = lazy(load);
  const View: Screen = Object.assign(
    (props: ScreenProps) => (
      <Suspense fallback={null}>
        <Loaded {...props} />
      </Suspense>
    ),
    statics,
  );
  return statics.SCREEN_PATH ? trackScreenDecorator(View) : View;
}

/** Fetches the code of all screens, so that a user who loses the network can still open them. */
export async function preloadScreens(): Promise<void> {
  for (const load of loads) await load().catch(() => undefined);
}
