import { createHash, randomBytes, randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { setTimeout as pass } from 'node:timers/promises';
import { SharedObject } from '../engine/bridge';
import type { Clock } from '../engine/clock';
import { animationLibrary } from './animations';
import { appState } from './appState';
import { browserLibrary } from './browser';
import { updatesLibrary } from './codePackages';
import type { Device } from './Device';
import { androidDialogs, appleDialogs } from './dialogs';
import { fileLibrary } from './files';
import { hashLibrary } from './hashes';
import { networkLibraries } from './network';
import { otherApps } from './otherApps';
import type { Process } from './Process';
import type { Screen } from './screen';
import { secureStoreLibrary } from './secureStore';
import { sqliteLibrary } from './sqlite';
import type { Windows } from './windows';

/** What the native side needs of a run of the app. */
interface Run {
  readonly clock: Clock;
  readonly screen: Screen;
  readonly windows: Windows;
  /** Tells the app what happens on the phone. */
  readonly emit: (name: string, event: unknown) => void;
  readonly restart: () => void;
  readonly process: Process;
}

type Modules = Readonly<Record<string, object>>;

const nothing = () => {};
const observed = { addListener: nothing, removeListeners: nothing };

/** React Native's feature flags, with the default values from its own code. */
const featureFlags = () => {
  const source = createRequire(__filename).resolve('react-native/src/private/featureflags/ReactNativeFeatureFlags');
  const flags = readFileSync(source, 'utf8').matchAll(/createNativeFlagGetter\('(\w+)', (\w+)/g);
  return Object.fromEntries([...flags].map(([, name = '', value]) => [name, () => value === 'true']));
};

const APP = 'com.tolvane.vesk.vantor.debug';

/** Some makers' phones tell this in place of the system's name (DeviceModule.kt). */
const BUILD = 'maker/phone/phone:15/AP3A.240905.015/PHONE1:user/release-keys';

interface Exception {
  readonly name: string | null;
  readonly message: string;
  readonly isFatal: boolean;
  readonly stack: readonly { readonly methodName: string; readonly lineNumber: number }[];
}

/** Everything native that the app needs: modules of React Native, of its libraries and of the Expo toolkit. */
export async function nativeModules(device: Device, { clock, screen, windows, emit, restart, process }: Run) {
  const { system, shape } = device;
  const isAndroid = system === 'android';
  const files = fileLibrary(device);
  const network = networkLibraries(device, clock, emit);
  const others = otherApps(device);

  const window = { width: shape.width, height: shape.height, scale: 3, fontScale: shape.textSize ?? 1 };
  const pixels = { ...window, width: shape.width * 3, height: shape.height * 3, densityDpi: 480 };
  const animations = animationLibrary(clock);
  const links = {
    getInitialURL: async () => device.openedBy ?? null,
    openURL: async (url: string) => {
      // Before iOS 17 (`RCTConvert.mm`).
      if (!isAndroid && /\s/.test(url) && !url.includes('://')) throw new Error(`Unable to open URL: ${url}`);
      device.opened.push(url);
    },
  };

  const everywhere: Modules = {
    PlatformConstants: { getConstants: () => ({ reactNativeVersion: { major: 0, minor: 86, patch: 3 } }) },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: isAndroid
          ? { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels }
          : { window, screen: window },
        isEdgeToEdge: true,
      }),
    },
    NativeReactNativeFeatureFlagsCxx: featureFlags(),
    NativeDOMCxx: screen.measures,
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => queueMicrotask(() => clock.attempt(run)) },
    SourceCode: { getConstants: () => ({ scriptURL: 'assets://index.bundle' }) },
    AppState: { ...appState(device), ...observed },
    Appearance: { getColorScheme: () => 'dark', setColorScheme: nothing, ...observed },
    I18nManager: { getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true }) },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: shape.insets.top }),
      setStyle: nothing,
      setHidden: nothing,
      ...(isAndroid
        ? { setColor: nothing, setTranslucent: nothing }
        : { setNetworkActivityIndicatorVisible: nothing, ...observed }),
    },
    ImageLoader: {},
    FileReaderModule: {},
    Vibration: { vibrate: nothing },
    ExceptionsManager: {
      reportException: ({ name, message, stack, isFatal }: Exception) => {
        if (name === 'console.error') return;
        const way = stack.slice(0, 9).map(({ methodName, lineNumber }) => `${methodName} (${lineNumber})`);
        device.faults.push(`Uncaught: ${message}\n  ${way.join('\n  ')}`);
        // React Native ends all screens then: `ReactHostImpl.kt`, `RCTExceptionsManager.mm`.
        if (isFatal) clock.stop();
      },
    },
    RNCNetInfo: { ...network.RNCNetInfo, ...observed },
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: { insets: shape.insets, frame: { x: 0, y: 0, width: shape.width, height: shape.height } },
      }),
    },
    RNBackgroundTimer: {
      setTimeout: (id: number, milliseconds: number) =>
        void clock.set(() => emit('backgroundTimer.timeout', id), milliseconds),
      ...observed,
    },
    RNGestureHandlerModule: {
      install: () => true,
      createGestureHandler: nothing,
      attachGestureHandler: nothing,
      updateGestureHandler: nothing,
      dropGestureHandler: nothing,
      flushOperations: nothing,
    },
    CookieManager: network.CookieManager,
    WebSocketModule: { ...network.WebSocketModule, ...observed },
  };

  const announce = (text: string) => void device.heard.push(text);
  const android: Modules = {
    AccessibilityInfo: { announceForAccessibility: announce, ...observed },
    NativeAnimatedModule: animations,
    DialogManagerAndroid: androidDialogs(device),
    IntentAndroid: links,
    DeviceEventManager: { invokeDefaultBackPressHandler: nothing },
    LauncherKit: others.LauncherKit,
  };

  const ios: Modules = {
    AccessibilityManager: { announceForAccessibilityWithOptions: announce, ...observed },
    KeyboardObserver: observed,
    NativeAnimatedTurboModule: animations,
    AlertManager: appleDialogs(device),
    LinkingManager: { ...links, ...observed },
    RNDocumentViewer: {
      viewDocument: async (url: string) => {
        windows.showPage();
        device.opened.push(url);
      },
    },
  };

  const expo: Modules = {
    ExponentConstants: { manifest: JSON.stringify({ name: 'Halvicor', slug: 'plenarmobile', scheme: APP }) },
    ExpoApplication: { applicationId: APP, nativeApplicationVersion: device.build.appVersion, nativeBuildVersion: '1' },
    ExpoDevice: {
      manufacturer: 'Maker',
      modelName: 'Phone',
      deviceType: 1,
      totalMemory: 4e9,
      ...(isAndroid
        ? { osName: BUILD, osVersion: '15', platformApiLevel: 35, getMaxMemoryAsync: async () => 5e8 }
        : { osName: 'iOS', osVersion: '18.0' }),
    },
    ExpoLocalization: {
      getLocales: () => [{ languageTag: 'en-GB', languageCode: 'en', regionCode: 'GB' }],
      getCalendars: () => [{ calendar: 'gregory', timeZone: device.timeZone }],
    },
    ExpoSecureStore: secureStoreLibrary(device),
    ExpoCrypto: {
      randomUUID,
      getRandomValues: (into: Uint8Array) => into.set(randomBytes(into.length)),
      digestStringAsync: async (algorithm: string, text: string, { encoding }: { encoding: 'hex' | 'base64' }) =>
        createHash(algorithm.replace('-', '')).update(text).digest(encoding),
      digest: (algorithm: string, into: Uint8Array, data: Uint8Array) =>
        into.set(createHash(algorithm.replace('-', '')).update(Buffer.from(data)).digest()),
    },
    ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
    ExpoSQLite: {
      defaultDatabaseDirectory: `${files.FileSystem.documentDirectory.replace('file://', '')}SQLite`,
      // The app goes on meanwhile, and may open the same file.
      ensureDatabasePathExistsAsync: () => pass(5),
      ensureDatabasePathExistsSync: nothing,
      ...(await sqliteLibrary(device, process)),
    },
    ...files,
    ExpoFetchModule: network.ExpoFetchModule,
    ExpoUpdates: updatesLibrary(device, process.code, restart),
    ExpoWebBrowser: browserLibrary(device, emit),
    ExpoKeepAwake: {
      activate: async (name: string) => void device.awakeFor.add(name),
      deactivate: async (name: string) => void device.awakeFor.delete(name),
    },
    ExpoLinking: { getLinkingURL: () => null },
    ExpoFontLoader: {
      loadAsync: async () => {},
      getLoadedFonts: () => ['TolvaneOndrea-Light', 'TolvaneOndrea-Regular', 'TolvaneOndrea-Bold', 'VantorIconSet'],
    },
    /** The user always chooses this picture. An iPhone hands it over as it keeps it, unless others shall read it. */
    ExponentImagePicker: {
      launchImageLibraryAsync: async ({
        preferredAssetRepresentationMode: mode,
      }: Readonly<Record<string, unknown>>) => {
        windows.showPage();
        const type = isAndroid || mode === 'compatible' ? 'png' : 'heic';
        // The library leaves its copy there (MediaHandler.kt, MediaHandler.swift).
        const copy = new files.FileSystem.FileSystemFile(`${files.FileSystem.cacheDirectory}ImagePicker/fan.png`);
        copy.write('fan.png');
        return { canceled: false, assets: [{ uri: copy.uri, fileName: `fan.${type}`, mimeType: `image/${type}` }] };
      },
    },
    ExpoScreenOrientation: { lockAsync: windows.lockAsync },
    ...(isAndroid && { ExpoIntentLauncher: others.ExpoIntentLauncher, Hashes: hashLibrary(device) }),
  };

  return { expo, reactNative: { ...everywhere, ...(isAndroid ? android : ios) } };
}
