import { lazyScreen } from '../../frame/lazyScreen';

export const WebviewFeature = {
  NAME: 'WEB_VIEW',
  View: lazyScreen(() => import('./WebviewView'), { navigationOptions: { title: 'Web Browser' } }),
};
