import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';
import { picturesListTexts } from './texts';

export const HWReturnInsightsPicturesList = {
  View: lazyScreen(() => import('./PicturesListView'), {
    SCREEN_PATH:
      '/Insights/Management/HWReturnInsights/HWReturnInsightsPicturesList/HWReturnInsightsPicturesListScreen',
    SCREEN_TITLE: trackScreenTitle('ManagementCockpit.PicturesList.Title'),
  }),
  texts: picturesListTexts,
};
