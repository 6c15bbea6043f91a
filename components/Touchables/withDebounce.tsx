import { type ComponentType, useEffect, useLayoutEffect, useRef } from 'react';
import { isFunction } from '../../base/utils/CallbackUtil';

const DEFAULT_TIMEOUT = 500;

export interface Guarded {
  /** How many milliseconds further presses are ignored. Only used when the component was made without a `timeout`. */
  readonly debounceTimeout?: number;
  readonly action?: () => unknown;
}

type Press = 'onPress' | 'action';

/**
 * The same component, but its `onPress` and `action` run at most once within the given time: a double tap must not
 * save, send or navigate twice. A press calls the newest handlers, though the component always gets the same functions.
 */
export function withDebounce<Props extends object>(
  Pressed: ComponentType<Props>,
  timeout?: number,
): ComponentType<Props & Guarded> {
  const Debounced = (props: Props & Guarded) => {
    const latest = useRef<Guarded & { readonly onPress?: unknown }>(props);
    useLayoutEffect(() => {
      latest.current = props;
    });

    const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
    useEffect(() => () => clearTimeout(timer.current), []);

    const handlers = useRef<Record<Press, () => void>>(undefined);
    if (!handlers.current) {
      const guarded = (name: Press) => () => {
        const handler = latest.current[name];
        if (!isFunction(handler) || timer.current !== undefined) return;
        timer.current = setTimeout(
          () => {
            timer.current = undefined;
          },
          timeout || latest.current.debounceTimeout || DEFAULT_TIMEOUT,
        );
        handler();
      };
      handlers.current = { onPress: guarded('onPress'), action: guarded('action') };
    }
    return <Pressed {...props} {...handlers.current} />;
  };
  Debounced.displayName = `Debounced(${Pressed.displayName ?? Pressed.name})`;
  return Debounced;
}
