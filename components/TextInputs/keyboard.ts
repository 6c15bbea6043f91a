import { Platform, type PressableProps } from 'react-native';

interface KeyPress {
  readonly key: string;
  readonly repeat: boolean;
  preventDefault(): void;
}

/** In a browser the toolkit's space bar only presses buttons. This lets it press checkboxes and options, too. */
export const pressedBySpace = (press: (() => void) | undefined): PressableProps =>
  Platform.OS === 'web' && press
    ? ({
        onKeyDown: (event: KeyPress) => {
          if (event.key !== ' ') return;
          event.preventDefault();
          // A key that is held down presses only once.
          if (!event.repeat) press();
        },
      } as PressableProps)
    : {};
