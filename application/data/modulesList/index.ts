import { placeholderFeature, placeholderScreen } from '../../frame/placeholder';

export const ModulesListFeature = {
  ...placeholderFeature('modulesList', 'Menu.CodePush'),
  ForcedModuleSwitchScreen: {
    screen: placeholderScreen('Menu.CodePush'),
    navigationOptions: () => ({ drawerLockMode: 'locked-closed' as const }),
  },
};
