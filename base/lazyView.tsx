import { type ComponentType, useEffect, useState } from 'react';
import { Logger } from './log/Logger';

const logger = new Logger('LazyView');

type Load<Props> = () => Promise<{ readonly default: ComponentType<Props> }>;

/**
 * A component whose code is loaded when it is first drawn. Until then the placeholder stands there.
 * React's own `lazy` waits 300 ms even when the code is there, and never tries again after a failure.
 */
export function lazyView<Props extends object>(load: Load<Props>, Placeholder?: ComponentType<Props>) {
  let loaded: ComponentType<Props> | undefined;
  return function LazyView(props: Props) {
    const [Shown, setShown] = useState(() => loaded);
    useEffect(() => {
      if (Shown) return;
      load()
        .then((code) => {
          loaded = code.default;
          setShown(() => code.default);
        })
        .catch((error) => logger.error(error));
    }, [Shown]);
    if (Shown) return <Shown {...props} />;
    return Placeholder ? <Placeholder {...props} /> : null;
  };
}
