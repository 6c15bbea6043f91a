import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { trackScreenTitle } from '../../../../base/statistics';
import { t } from '../../../../base/texts';
import type { NodeJobsParams } from '../core/ways';
import { comparedAuditsSlice, jobsListSlice } from './slice';
import { auditListTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    JobsList: NodeJobsParams;
    JobsComparationList: NodeJobsParams;
  }
}

const SCREEN_TITLE = trackScreenTitle('SiteAnalytics.JobsList.List.TitleWithoutId');

const statics = {
  SCREEN_TITLE,
  navigationOptions: ({ navigation }: { readonly navigation: Navigation }) => {
    const { eNodeB } = paramsOf<'JobsList' | 'JobsComparationList'>(navigation);
    return { title: eNodeB ? t('SiteAnalytics.JobsComparation.List.Title', { eNodeB }) : SCREEN_TITLE() };
  },
};

export const JobsComparationListFeature = {
  ...featureOf(
    comparedAuditsSlice,
    lazyScreen(() => import('./ComparedAuditsView'), statics),
  ),
  texts: auditListTexts,
};

export const JobsListFeature = featureOf(
  jobsListSlice,
  lazyScreen(() => import('./JobsListView'), { ...statics, SCREEN_PATH: '/SiteAnalytics/ENodeBDetails/JobsList' }),
);
