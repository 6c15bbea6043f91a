import { lazyScreen } from '../../../base/lazyScreen';
import { t } from '../../../base/texts';

export const LoggerViewFeature = {
  View: lazyScreen(() => import('./LoggerView'), {
    navigationOptions: () => ({ title: t('LoggerView.Title') }),
  }),
};
