import type { ListedScreen } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';

/** This screen asks the service for nothing: it gets what it draws when it is opened. */
export const Diagram: ListedScreen = {
  View: lazyScreen(() => import('./DiagramView'), {
    SCREEN_PATH: '/SiteAnalytics/Diagram',
    SCREEN_TITLE: trackScreenTitle('SiteAnalytics.Diagram.Title'),
  }),
  texts: { SiteAnalytics: { Diagram: { Title: 'Diagram', Center: 'Center' } } },
};
