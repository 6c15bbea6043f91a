import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';
import { picturesListTexts } from './texts';

declare module '../../../../../base/navigation' {
  interface Routes {
    HWReturnInsightsPicturesList: { readonly customer: string; readonly productNo: string };
  }
}

export const HWReturnInsightsPicturesList = {
  View: lazyScreen(() => import('./PicturesListView'), {
    SCREEN_PATH:
      '/Insights/Management/HWReturnInsights/HWReturnInsightsPicturesList/HWReturnInsightsPicturesListScreen',
    SCREEN_TITLE: trackScreenTitle('ManagementCockpit.PicturesList.Title'),
  }),
  texts: picturesListTexts,
};
