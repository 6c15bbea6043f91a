import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { t } from '../../../base/texts';
import { languageExportSlice } from './slice';

export const LanguageExportFeature = featureOf(
  languageExportSlice,
  lazyScreen(() => import('./LanguageExportView'), {
    navigationOptions: () => ({ title: t('LanguageExport.Title') }),
  }),
);
