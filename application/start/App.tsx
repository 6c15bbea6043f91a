import { useEffect, useState } from 'react';
import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { setCapabilityLoader } from '../../base/capabilities/capabilityLoader';
import { KeyboardRoom } from '../../components/layout/KeyboardRoom';
import { ModalWindowHost } from '../../components/ModalWindow';
import { ToastHost } from '../../components/ToastHost';
import { Primary } from '../../components/theme';
import { files } from '../../device/files';
import { initLogger } from '../data/deviceLog';
import { CodePushService, getActiveModule } from '../data/modules';
import { setUpSyncDataNotificationHandler } from '../data/syncPackages';
import { deepestRoute } from '../frame/navigation/rootNavigation';
import { commonDataState } from '../frame/session';
import { PopupNotificationView } from '../shell/popups';
import { lookForSession } from '../signIn/online/autoLogin';
import { Blocked } from './Blocked';
import { DrawingGuard } from './DrawingGuard';
import { AppNavigator } from './navigator/AppNavigator';
import { registerWayIn } from './registerCapabilities';
import { registerInfrastructureModules } from './registerInfrastructureModules';
import { configureStore } from './store';

// The start needs these answers. Ask now, so that they come while everything else is loaded and drawn.
getActiveModule().catch(() => undefined);
CodePushService.lookForUpdate().catch(() => undefined);
lookForSession();

registerWayIn();
setCapabilityLoader(async () => (await import('./loadCapabilities')).loadCapabilities());
const store = configureStore();
initLogger();
setUpSyncDataNotificationHandler();
registerInfrastructureModules();

// Without these values nothing is drawn until the edges of the screen are measured. A browser window seldom has any.
const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

export default function App() {
  const [obstacle, setObstacle] = useState<string>();
  useEffect(() => {
    files.ready().catch((error: Error) => setObstacle(error.message));
  }, []);
  if (obstacle) return <Blocked reason={obstacle} />;

  return (
    <DrawingGuard>
      <SafeAreaProvider initialMetrics={firstMetrics}>
        <Provider store={store}>
          <StatusBar barStyle="light-content" backgroundColor={Primary.TolvaneBlack} />
          <ModalWindowHost />
          <KeyboardRoom>
            <AppNavigator
              onNavigationStateChange={(state) => {
                const route = deepestRoute(state);
                // Wait until the navigator has finished its own callback.
                if (route) queueMicrotask(() => store.dispatch(commonDataState.actions.updateRouteState(route)));
              }}
            />
          </KeyboardRoom>
          <PopupNotificationView />
          <ToastHost />
        </Provider>
      </SafeAreaProvider>
    </DrawingGuard>
  );
}
