import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { myDeliverySlice, myOutstandingReturnsSlice } from './slices';

export { openLinesTexts } from './texts';

/** Both lists are drawn by the same screen. */
const load = async (name: 'myOutstandingReturns' | 'myDelivery') => {
  const [{ openLinesView }, lists] = await Promise.all([import('./openLinesView'), import('./lists')]);
  return { default: openLinesView(lists[name]) };
};

export const MyOutstandingReturnsFeature = featureOf(
  myOutstandingReturnsSlice,
  lazyScreen(() => load('myOutstandingReturns'), {
    SCREEN_PATH: '/Rma/MyOutstandingReturns',
    SCREEN_TITLE: trackScreenTitle('MyOutstandingReturns.Title'),
  }),
);

export const MyDeliveryFeature = featureOf(
  myDeliverySlice,
  lazyScreen(() => load('myDelivery'), {
    SCREEN_PATH: '/Rma/MyDelivery',
    SCREEN_TITLE: trackScreenTitle('MyDelivery.Title'),
  }),
);
