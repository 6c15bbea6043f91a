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

/** What shines through until the code of a screen is there. */
const navigationThemeOf = forEachTheme(({ primaryBackground: background }) => ({
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background },
}));

/** What the tab of a browser is called. */
const tabTitle = (options?: { title?: string }) =>
  [options?.title, t('Commons.ApplicationName')].filter(Boolean).join(' - ');

interface AppNavigatorProps {
  readonly onNavigationStateChange: (state: NavigationState) => void;
}

// The route shown decides, since one stack holds the screens before the sign-in as well as those after it.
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
    // Android asks the newest listener first, and the container has just added one that knows none of the app's rules.
    // The sign-in screen, which comes with the container, may have been sooner.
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
          // The way to the sign-in screen is shorter without a menu that nobody can open yet.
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
 * The app's first screen, and all others once it leads to one of them. It is shown for a moment only: drawn alone, it
 * is there sooner, and so is the next one, which the stack would otherwise draw in a second go.
 */
export function AppNavigator(props: AppNavigatorProps) {
  const [isLeft, setLeft] = useState(false);
  useLayoutEffect(() => watchEarlyMoves(() => setLeft(true)), []);
  const First = Object.values(getRoutes())[0]?.screen;
  if (isLeft || !First) return <Navigators {...props} />;
  return <First navigation={rootNavigation} />;
}
