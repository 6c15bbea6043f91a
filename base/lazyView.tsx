import { type ComponentType, useEffect, useState } from 'react';
import { Logger } from './log/Logger';

const logger = new Logger('LazyView');

type Load<Props> = () => Promise<{ readonly default: ComponentType<Props> }>;

/** Stands in the place of a view whose code could not be loaded. */
export type Missing = ComponentType<{ readonly tryAgain: () => void }>;

/**
 * A component whose code is loaded when it is first drawn. Until then the placeholder stands there.
 * React's own `lazy` waits 300 ms even when the code is there, and never tries again after a failure.
 */
export function lazyView<Props extends object>(
  load: Load<Props>,
  Placeholder?: ComponentType<Props>,
  missing?: () => Missing | undefined,
) {
  let loaded: ComponentType<Props> | undefined;
  return function LazyView(props: Props) {
    const [Shown, setShown] = useState(() => loaded);
    const [isMissing, setMissing] = useState(false);
    useEffect(() => {
      if (Shown || isMissing) return;
      load()
        .then((code) => {
          loaded = code.default;
          setShown(() => code.default);
        })
        .catch((error) => {
          logger.error(error);
          setMissing(true);
        });
    }, [Shown, isMissing]);
    if (Shown) return <Shown {...props} />;
    const Told = isMissing && missing?.();
    if (Told) return <Told tryAgain={() => setMissing(false)} />;
    return Placeholder ? <Placeholder {...props} /> : null;
  };
}
