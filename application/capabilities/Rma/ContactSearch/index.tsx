import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { contactSearchSlice } from './slice';
import { contactSearchTexts } from './texts';

export const ContactSearchFeature = {
  ...featureOf(
    contactSearchSlice,
    lazyScreen(() => import('./ContactSearchView'), {
      SCREEN_PATH: '/Rma/NewRma/ContactSearch',
      SCREEN_TITLE: trackScreenTitle('NewRma.ContactSearchList.Title'),
    }),
  ),
  texts: contactSearchTexts,
};
