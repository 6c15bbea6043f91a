import { lazyScreen } from '../../../base/lazyScreen';

export const WebviewFeature = {
  NAME: 'WEB_VIEW',
  View: lazyScreen(() => import('./WebviewView'), { navigationOptions: { title: 'Web Browser' } }),
};
