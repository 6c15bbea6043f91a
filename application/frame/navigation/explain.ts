import { vantorToast } from '../../../base/utils/vantorToast';
import { rootNavigation } from './rootNavigation';

/** Explains something on the screen in front. It does not follow the user to another one. Answers what closes it. */
export function explain(text: string, duration = 5000, withButton = true): (() => void) | undefined {
  const { key } = rootNavigation.state;
  const stopWatching = rootNavigation.addListener('blur', () => {
    if (rootNavigation.state.key !== key) close?.();
  });
  const close = vantorToast.showCustomToast({ text, duration, withButton, onClose: stopWatching });
  return close;
}
