import { createBridge, SharedObject } from '../engine/bridge';
import { Clock } from '../engine/clock';
import { createRealm } from '../engine/realm';
import { nativeModules } from '.';
import type { Device } from './Device';
import { Keyboard } from './keyboard';
import type { Process } from './Process';
import { Screen } from './screen';
import { Windows } from './windows';

type Callable = (...given: unknown[]) => unknown;
type Modules = Readonly<Record<string, object>>;

/** What Node says when the code uses something that does not exist. */
const LACKING = /is not (a function|a constructor|iterable|defined)\b|Cannot read propert/;

/** One run of the app's code: from the tap on its icon, or a restart, until the next one, or until the system ends the app. */
export class App {
  private constructor(
    readonly process: Process,
    readonly screen: Screen,
    readonly keyboard: Keyboard,
    readonly clock: Clock,
    /** Tells the app what happens on the phone. */
    readonly emit: (name: string, event?: unknown) => void,
  ) {}

  static async start(device: Device, process: Process, bundle: string, restart: () => void): Promise<App> {
    const complain = (fault: string) => void device.faults.push(fault);
    const clock = new Clock((error) => realm.globals.ErrorUtils.reportFatalError(error));
    // Android runs the app's timers only while the app is in front (JavaTimerManager.kt).
    const restBehind = () => clock.rest(device.system === 'android' && !device.isInFront);
    restBehind();
    const realm = createRealm(clock.now, () => {
      device.knownTimeZone = device.timeZone;
    });
    const handOver = createBridge(realm, () => !clock.isStopped);
    const screen = new Screen(device.shape, {
      handOver,
      complain,
      readOut: (text) => void device.heard.push(text),
      // Views are on another thread than the app, which goes on meanwhile.
      command: (view, name) => {
        if (name === 'focus') clock.set(() => keyboard.enter(view));
        if (name === 'blur') clock.set(() => keyboard.leave());
      },
      drawn: (tellPlaces) => {
        windows.look();
        clock.set(() => {
          tellPlaces();
          keyboard.look();
        });
      },
    });

    /** The parts of React Native that native code can call. */
    const callable = new Map<string, () => Readonly<Record<string, Callable>>>();
    const call = (module: string, method: string, ...given: unknown[]) =>
      callable
        .get(module)?.()
        [method]?.(...given.map(handOver));
    const emit = (name: string, event?: unknown) => {
      if (name === 'appStateDidChange') restBehind();
      if (!clock.isStopped) call('RCTDeviceEventEmitter', 'emit', name, event);
    };

    const keyboard = new Keyboard(device, screen, emit);
    const windows = new Windows(device, screen, clock);

    const { reactNative, expo } = await nativeModules(device, { clock, screen, windows, emit, restart, process });
    const offer = (modules: Modules, Module: new () => object) =>
      Object.fromEntries(
        Object.entries(modules).map(([name, members]) => {
          const offered = Object.entries(members).map(([member, value]) => [member, handOver(value)]);
          return [name, Object.assign(new Module(), Object.fromEntries(offered))];
        }),
      );
    const modules = offer(reactNative, Object);

    const timer =
      (repeats: boolean) =>
      (run: Callable, milliseconds: number, ...given: unknown[]) =>
        clock.set(() => run(...given), milliseconds, { interval: repeats ? milliseconds : undefined, isOwn: true });
    const clear = (id: number) => clock.clear(id);
    const time = () => performance.now();

    Object.assign(realm.globals, {
      setTimeout: timer(false),
      setInterval: timer(true),
      clearTimeout: clear,
      clearInterval: clear,
      requestAnimationFrame: (draw: (now: number) => void) => clock.set(() => draw(time()), 16),
      cancelAnimationFrame: clear,
      nativePerformanceNow: time,
      nativeLoggingHook: (line: string) => {
        device.log.push(line);
        // The app catches many errors, and then the user reads that something failed. So look for them in the log.
        if (LACKING.test(line)) complain(line);
      },
      nativeFabricUIManager: screen.renderer,
      nativeModuleProxy: modules,
      __turboModuleProxy: (name: string) => modules[name] ?? null,
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, find: () => Readonly<Record<string, Callable>>) =>
        callable.set(name, find),
      expo: {
        EventEmitter: SharedObject,
        SharedObject,
        SharedRef: SharedObject,
        NativeModule: SharedObject,
        modules: offer(expo, SharedObject),
        getViewConfig: () => handOver({ validAttributes: {}, directEventTypes: {} }),
        reloadAppAsync: async () => restart(),
      },
      // These tell the animation libraries that they have no thread of their own.
      jest: handOver({}),
      process: handOver({ env: { JEST_WORKER_ID: '1' } }),
    });

    realm.run(bundle);
    call('AppRegistry', 'runApplication', 'plenarmobile', { rootTag: 1, initialProps: {}, fabric: true });
    return new App(process, screen, keyboard, clock, emit);
  }

  /** Ends the app as the system does, whatever it is doing. */
  kill(): void {
    this.clock.stop();
  }
}
