import { t } from '../../../base/texts';
import { explain } from './explain';
import { rootNavigation } from './rootNavigation';

/** Longer than anything takes that ends by itself. */
const AT_MOST = 10 * 60 * 1000;

/**
 * Waits for something that a press on the screen in front needs, and says so there. For a press that has no screen of
 * its own, such as one in the menu. What comes when the user has gone elsewhere is dropped.
 */
export async function loadHere<Answer>(answer: Promise<Answer>, use: (answer: Answer) => unknown): Promise<void> {
  const { key } = rootNavigation.state;
  const close = explain(t('Commons.LoadingData'), AT_MOST, false);
  const loaded = await answer.finally(close);
  if (rootNavigation.state.key === key) await use(loaded);
}
