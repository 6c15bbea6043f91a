import { lazyScreen } from '../../../base/lazyScreen';

declare module '../../../base/navigation' {
  interface Routes {
    Webview: { readonly uri: string };
  }
}

export const WebviewFeature = {
  NAME: 'WEB_VIEW',
  View: lazyScreen(() => import('./WebviewView'), { navigationOptions: { title: 'Web Browser' } }),
};
