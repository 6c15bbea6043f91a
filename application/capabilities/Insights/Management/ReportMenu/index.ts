import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';

export const ReportMenu = {
  View: lazyScreen(() => import('./ReportMenuView'), { SCREEN_TITLE: trackScreenTitle('ManagementCockpit.Title') }),
};
