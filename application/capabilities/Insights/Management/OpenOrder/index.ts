import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';

export const OpenOrder = {
  View: lazyScreen(() => import('./OpenOrderView'), {
    SCREEN_TITLE: trackScreenTitle('ManagementCockpit.OpenOrder.Title'),
  }),
  texts: { ManagementCockpit: { OpenOrder: { Title: 'Open Order' } } },
};
