import type { ListedScreen } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { ConnectivityDiagram } from './model/records';

declare module '../../../../base/navigation' {
  interface Routes {
    Diagram: { readonly data?: ConnectivityDiagram };
  }
}

/** This screen asks the service for nothing: it gets what it draws when it is opened. */
export const Diagram: ListedScreen = {
  View: lazyScreen(() => import('./DiagramView'), {
    SCREEN_PATH: '/SiteAnalytics/Diagram',
    SCREEN_TITLE: trackScreenTitle('SiteAnalytics.Diagram.Title'),
  }),
  texts: { SiteAnalytics: { Diagram: { Title: 'Diagram', Center: 'Center' } } },
};
