import { useEffect } from 'react';
import { useAppSelector } from '../../../base/hooks';
import { Logger } from '../../../base/log/Logger';
import type { ScreenProps } from '../../../base/navigation';
import { DEFAULT_APPLICATION_ID } from '../../data/modules';
import { getMainMenuItems } from '../menu/mainMenu';
import { useVisibleItems } from '../menu/useVisibleItems';
import { VantorMenuTilesContainer } from '../menu/VantorMenuTilesContainer';
import { DefaultModuleHomeScreenDescription } from './DefaultModuleHomeScreenDescription';
import { reportFailedUpdatePrompt } from './reportFailedUpdate';

const logger = new Logger('Main');

/** The home screen. */
export default function MainView({ navigation }: ScreenProps) {
  const activeModuleId = useAppSelector(({ commonDataState }) => commonDataState.activeModuleId);
  const { moduleName } = useAppSelector(({ commonDataState }) => commonDataState.currentModuleInfo);
  const tiles = useVisibleItems(getMainMenuItems());

  useEffect(() => {
    reportFailedUpdatePrompt(navigation).catch((error) => logger.error(error));
  }, [navigation]);

  return (
    <VantorMenuTilesContainer
      contentDescription="menuTilesArea"
      menuItems={tiles}
      navigation={navigation}
      moduleDescription={activeModuleId === DEFAULT_APPLICATION_ID ? DefaultModuleHomeScreenDescription : moduleName}
    />
  );
}
