import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { t } from '../../../../base/texts';
import { sfnSurveySlice } from './slice';

export const SFNSurveyFeature = {
  ...featureOf(
    sfnSurveySlice,
    lazyScreen(() => import('./SFNSurveyView'), { navigationOptions: () => ({ title: t('SFNSurveyScreen.Title') }) }),
  ),
  texts: { SFNSurveyScreen: { Title: 'SFN Survey' } },
};
