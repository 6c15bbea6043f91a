import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { newContactSlice } from './slice';
import { newContactTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    NewContact: { readonly newContactBackAction?: Routes['ContactSearch']['onSelectItemInSearchAction'] };
  }
}

export const NewContactFeature = {
  ...featureOf(
    newContactSlice,
    lazyScreen(() => import('./NewContactView'), {
      SCREEN_PATH: '/Rma/NewRma/ContactSearch/NewContact',
      SCREEN_TITLE: trackScreenTitle('NewRma.NewContact.Title'),
    }),
  ),
  texts: newContactTexts,
};
