import { lazyScreen } from '../../../base/lazyScreen';
import { paramsOf } from '../../../base/navigation';
import { trackScreenTitle } from '../../../base/statistics';
import { HeaderTitle, VtDrawerButton } from '../header';
import { getSelectedSection, type MenuSubsectionParams } from './selectSection';

declare module '../../../base/navigation' {
  interface Routes {
    MenuSubsection: MenuSubsectionParams;
  }
}

const SCREEN_TITLE = trackScreenTitle('Commons.Home');

export const MainFeature = {
  View: lazyScreen(() => import('./MainView'), {
    SCREEN_PATH: '/Main',
    SCREEN_TITLE,
    navigationOptions: ({ navigation }) => ({
      headerTitle: <HeaderTitle titleText={SCREEN_TITLE()} />,
      headerLeft: <VtDrawerButton navigation={navigation} />,
    }),
  }),
  SubsectionView: lazyScreen(() => import('./MenuSubsectionView'), {
    navigationOptions: ({ navigation }) => ({
      title: getSelectedSection(paramsOf<'MenuSubsection'>(navigation))?.title ?? '',
    }),
  }),
};
