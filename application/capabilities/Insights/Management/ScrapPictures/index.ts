import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';
import { managementSlice } from '../LegacyNff/slice';
import { scrapPicturesTexts } from './texts';

declare module '../../../../../base/navigation' {
  interface Routes {
    ManagementScrapPictures: { readonly complaintId: string };
  }
}

export const ScrapPictures = {
  ...featureOf(
    managementSlice,
    lazyScreen(() => import('./ScrapPicturesView'), {
      SCREEN_PATH: '/Insights/Management/SharedScreens/ScrapPicturesScreen',
      SCREEN_TITLE: trackScreenTitle('ManagementCockpit.ScrapPictures.Title'),
    }),
  ),
  texts: scrapPicturesTexts,
};
