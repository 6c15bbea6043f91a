import { createDrawerNavigator } from '@react-navigation/drawer';
import { DarkTheme, NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { getRoutes } from '../../../base/capabilities/routeRegistry';
import { useAppDispatch, useAppSelector } from '../../../base/hooks';
import { t } from '../../../base/texts';
import { forEachTheme, getTheme } from '../../../components/theme';
import {
  catchUp,
  navigationContainer,
  rootNavigation,
  STACK,
  takeFirstMove,
  watchEarlyMoves,
} from '../../frame/navigation/rootNavigation';
import { phisicalBackButtonAction } from '../../frame/session/backButton';
import { getMenuHeaderItem, getMenuItems, VantorDrawerMenuContainer } from '../../shell/menu';
import { DrawerPanel } from './DrawerPanel';
import { MainStackNavigator, optionsOf } from './MainStackNavigator';

const Drawer = createDrawerNavigator();

/** This background shows until the code of a screen is loaded. */
const navigationThemeOf = forEachTheme(({ primaryBackground: background }) => ({
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background },
}));

const tabTitle = (options?: { title?: string }) =>
  [options?.title, t('Commons.ApplicationName')].filter(Boolean).join(' - ');

interface AppNavigatorProps {
  readonly onNavigationStateChange: (state: NavigationState) => void;
}

// Look at the current route: one stack holds the screens before the sign-in and those after it.
function isDrawerLocked(): boolean {
  const routes = getRoutes();
  const shown = routes[rootNavigation.state.routeName] ?? Object.values(routes)[0];
  return !shown || optionsOf(shown, rootNavigation).drawerLockMode === 'locked-closed';
}

function Navigators({ onNavigationStateChange }: AppNavigatorProps) {
  const [initialState] = useState(takeFirstMove);
  const theme = useAppSelector(({ commonDataState }) => commonDataState.theme) || getTheme();
  const changed = (state?: NavigationState) => state && onNavigationStateChange(state);
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Android asks the newest listener first. The container has just added its own, which does not know the app's
    // rules, so add ours again. The sign-in screen may have added it too early.
    void dispatch(phisicalBackButtonAction(rootNavigation));
  }, [dispatch]);
  return (
    <NavigationContainer
      ref={navigationContainer}
      theme={navigationThemeOf(theme)}
      documentTitle={{ formatter: tabTitle }}
      initialState={initialState}
      onReady={() => {
        changed(navigationContainer.getRootState());
        catchUp();
      }}
      onStateChange={changed}
    >
      <Drawer.Navigator
        screenOptions={{ headerShown: false, drawerPosition: 'left', drawerType: 'front' }}
        drawerContent={(drawer) =>
          // Nobody can open the menu before the sign-in, and without it the sign-in screen appears sooner.
          !isDrawerLocked() && (
            <DrawerPanel>
              <VantorDrawerMenuContainer
                {...drawer}
                navigation={rootNavigation}
                headerItem={getMenuHeaderItem()}
                items={getMenuItems()}
              />
            </DrawerPanel>
          )
        }
      >
        <Drawer.Screen
          name={STACK}
          component={MainStackNavigator}
          options={() => ({ swipeEnabled: !isDrawerLocked() })}
        />
      </Drawer.Navigator>
    </NavigationContainer>
  );
}

/**
 * Draws the app's first screen alone, and the stack of all screens once that one leads on. Alone, the first screen
 * appears sooner. So does the next one, since the stack then needs to be drawn only once.
 */
export function AppNavigator(props: AppNavigatorProps) {
  const [isLeft, setLeft] = useState(false);
  useLayoutEffect(() => watchEarlyMoves(() => setLeft(true)), []);
  const First = Object.values(getRoutes())[0]?.screen;
  if (isLeft || !First) return <Navigators {...props} />;
  return <First navigation={rootNavigation} />;
}
