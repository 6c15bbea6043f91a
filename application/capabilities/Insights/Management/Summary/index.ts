import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';

export const Summary = {
  View: lazyScreen(() => import('./SummaryView'), {
    SCREEN_TITLE: trackScreenTitle('ManagementCockpit.Summary.Title'),
  }),
  texts: { ManagementCockpit: { Summary: { Title: 'Summary' } } },
};
