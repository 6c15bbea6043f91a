import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { AppThunk } from '../../../../base/store';
import type { ChosenContact } from './contacts';
import { contactSearchSlice } from './slice';
import { contactSearchTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    ContactSearch: { readonly onSelectItemInSearchAction?: (...contact: ChosenContact) => AppThunk };
  }
}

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
