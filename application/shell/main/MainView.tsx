import { useEffect, useMemo } from 'react';
import { useAppSelector } from '../../../base/hooks';
import { Logger } from '../../../base/log/Logger';
import type { ScreenProps } from '../../../base/navigation';
import { DEFAULT_APPLICATION_ID } from '../../data/modules';
import { filterMenuItems } from '../menu/filterMenuItems';
import { getMainMenuItems } from '../menu/mainMenu';
import { VantorMenuTilesContainer } from '../menu/VantorMenuTilesContainer';
import { DefaultModuleHomeScreenDescription } from './DefaultModuleHomeScreenDescription';
import { reportFailedUpdatePrompt } from './reportFailedUpdate';

const logger = new Logger('Main');

/** The home screen. */
export default function MainView({ navigation }: ScreenProps) {
  const { idmGroups, userType } = useAppSelector(({ commonDataState }) => commonDataState.loggedUser);
  const activeModuleId = useAppSelector(({ commonDataState }) => commonDataState.activeModuleId);
  const { moduleName } = useAppSelector(({ commonDataState }) => commonDataState.currentModuleInfo);
  const tiles = useMemo(() => filterMenuItems(getMainMenuItems(), idmGroups, userType), [idmGroups, userType]);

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
