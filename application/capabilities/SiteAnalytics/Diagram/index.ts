import type { ListedScreen } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';

/** It is opened with what it draws, and asks the service for nothing. */
export const Diagram: ListedScreen = {
  View: lazyScreen(() => import('./DiagramView'), {
    SCREEN_PATH: '/SiteAnalytics/Diagram',
    SCREEN_TITLE: trackScreenTitle('SiteAnalytics.Diagram.Title'),
  }),
  texts: { SiteAnalytics: { Diagram: { Title: 'Diagram', Center: 'Center' } } },
};
