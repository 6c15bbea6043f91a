import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import type { SubCategoryOption } from '../reportForm/options';
import { reportProblemSlice } from './slice';

declare module '../../../base/navigation' {
  interface Routes {
    ReportProblemScreen: {
      readonly subject?: string;
      readonly content?: string;
      readonly attachLogs?: boolean;
      readonly category?: SubCategoryOption;
    };
  }
}

export const ReportProblemFeature = featureOf(
  reportProblemSlice,
  lazyScreen(() => import('./ReportProblemView'), {
    SCREEN_PATH: '/ReportProblemScreen',
    SCREEN_TITLE: trackScreenTitle('ReportProblemScreen.Title'),
  }),
);
