import { createStackNavigator, type StackNavigationOptions, type StackNavigationProp } from '@react-navigation/stack';
import { type FC, type ReactElement, useMemo, useState, useSyncExternalStore } from 'react';
import {
  getRoutes,
  navigationOptionsFor,
  type RouteConfiguration,
  watchRoutes,
} from '../../../base/capabilities/routeRegistry';
import type { Navigation, NavigationOptions } from '../../../base/navigation';
import { ScreenRoom } from '../../../components/layout/ScreenRoom';
import { ShownContext } from '../../../components/Text/spoken';
import { createNavigation, routeStateOf } from '../../frame/navigation/rootNavigation';
import { HeaderStyles, NotificationsButton, VtBackButton, VtImageHeader } from '../../shell/header';

const Stack = createStackNavigator();

type Params = Record<string, object | undefined>;
interface StackScreenProps {
  readonly navigation: StackNavigationProp<Params>;
  readonly route: { readonly name: string; readonly key: string; readonly params?: object };
}

const screenNavigation = ({ navigation, route }: StackScreenProps): Navigation => {
  // Read the parameters anew each time: callers may have this object since before one was set.
  const current = () => navigation.getState().routes.find(({ key }) => key === route.key) ?? route;
  return createNavigation(
    () => routeStateOf(current()),
    (event, listener) => navigation.addListener(event, listener),
    () => navigation.isFocused(),
  );
};

const defaults = (navigation: Navigation): NavigationOptions => ({
  header: VtImageHeader,
  headerLeft: <VtBackButton navigation={navigation} />,
  headerRight: <NotificationsButton navigation={navigation} />,
  headerTitleStyle: HeaderStyles.headerTitle,
  headerStyle: HeaderStyles.headerBackground,
  gestureEnabled: false,
});

/** The screen's own options replace the defaults, and those of its route replace both. */
export const optionsOf = (
  { screen, navigationOptions }: RouteConfiguration,
  navigation: Navigation,
): NavigationOptions => ({
  ...defaults(navigation),
  title: screen.SCREEN_TITLE?.(),
  ...navigationOptionsFor(screen.navigationOptions, navigation),
  ...navigationOptionsFor(navigationOptions, navigation),
});

function stackOptions(configuration: RouteConfiguration, screen: StackScreenProps): StackNavigationOptions {
  const navigation = screenNavigation(screen);
  const { header: Header, ...options } = optionsOf(configuration, navigation);
  return {
    title: options.title,
    gestureEnabled: options.gestureEnabled,
    animation: options.animation,
    headerShown: Boolean(Header),
    header: () => Header && <Header {...options} navigation={navigation} />,
  };
}

function hosted({ screen: Shown }: RouteConfiguration): FC<StackScreenProps> {
  return function Hosted({ navigation, route }) {
    const own = useMemo(() => screenNavigation({ navigation, route }), [navigation, route]);
    // Stays the same when the screen's parameters change. With a new one, its notices would come again.
    const [isShown] = useState(() => own.isFocused);
    return (
      <ShownContext value={isShown}>
        <Shown navigation={own} />
      </ShownContext>
    );
  };
}

// In a browser the stack lets a screen grow beyond the window and the page scroll. Here each screen scrolls itself.
const screenOptions: StackNavigationOptions = { headerMode: 'screen', cardStyle: { flex: 1 } };

const known = new Map<string, ReactElement>();

/** Answers the same element at each call. With a new one the stack would draw an open screen anew. */
function screenOf(name: string, configuration: RouteConfiguration): ReactElement {
  const screen = known.get(name) ?? (
    <Stack.Screen
      key={name}
      name={name}
      component={hosted(configuration) as FC}
      options={(screen) => stackOptions(configuration, screen as unknown as StackScreenProps)}
    />
  );
  known.set(name, screen);
  return screen;
}

/** Every registered screen, in the order of registration. The app opens with the first one. */
export function MainStackNavigator() {
  const routes = useSyncExternalStore(watchRoutes, getRoutes);
  return (
    <Stack.Navigator
      screenOptions={screenOptions}
      screenLayout={({ options, children }) => <ScreenRoom isWhole={!options.headerShown}>{children}</ScreenRoom>}
    >
      {Object.entries(routes).map(([name, configuration]) => screenOf(name, configuration))}
    </Stack.Navigator>
  );
}
