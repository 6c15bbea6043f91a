import { vantorToast } from '../../../../base/utils/vantorToast';
import { rootNavigation } from '../../../frame/navigation/rootNavigation';

/** Explains something that the user has pressed on this screen. It does not follow them to another one. */
export function explain(text: string): void {
  const { key } = rootNavigation.state;
  const stopWatching = rootNavigation.addListener('blur', () => {
    if (rootNavigation.state.key !== key) close?.();
  });
  const close = vantorToast.showCustomToast({ text, duration: 5000, onClose: stopWatching });
}
