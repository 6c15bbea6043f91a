import { Platform, type PressableProps } from 'react-native';

/** In a browser the toolkit lets the space bar press buttons only; boxes and options want it too. */
export const pressedBySpace = (press: (() => void) | undefined): PressableProps =>
  Platform.OS === 'web' && press
    ? ({
        onKeyDown: (event: KeyboardEvent) => {
          if (event.key !== ' ') return;
          event.preventDefault();
          // A key held down presses once.
          if (!event.repeat) press();
        },
      } as PressableProps)
    : {};
