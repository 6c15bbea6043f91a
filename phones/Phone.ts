import { setTimeout as pass } from 'node:timers/promises';
import { type Role, seededPeople } from '../sandbox/people';
import type { Sandbox } from '../sandbox/server';
import { choose } from '../sandbox/testing/signIn';
import { bundleFor } from './bundles';
import { Clock } from './engine/clock';
import { App } from './native/App';
import { moveApp } from './native/appState';
import { buildOf } from './native/codePackages';
import { Device, type System } from './native/Device';
import { isBroken, isWindow } from './native/layout';
import { networkState } from './native/network';
import { Process } from './native/Process';
import { allViews, textOf, type View } from './native/screen';
import { isSeen, outOfReach } from './reach';
import {
  covering,
  isButton,
  isEnabled,
  isHeading,
  isHidden,
  isNamed,
  nameOf,
  saysIcon,
  visible,
  type Wanted,
} from './visible';

/** How long a user would wait for a screen to do what they expect. */
const PATIENCE = 30_000;
/** So long after it has left the front, Android 15 takes the network from an app, and iOS freezes it. */
const NETWORK_STAYS = 5000;

/** So far a finger must go up or down before a list follows it. */
const SLOP = 8;

interface Button {
  readonly name: string;
  readonly press: () => void;
}

/** A phone in a user's hand: what they do with it, and what they see. */
export class Phone {
  readonly device: Device;
  private app: App | undefined;
  /** Goes on while the app restarts. */
  private readonly clock = new Clock((error) => void this.device.faults.push(String(error)));
  private focused: View | undefined;
  /** The timer that may take its network. */
  private absence = 0;

  constructor(
    readonly system: System,
    readonly sandbox: Sandbox,
  ) {
    this.device = new Device(system, sandbox.address);
  }

  /** Starts the app, as a tap on its icon does. If it runs already, the system ends it first. */
  start = async (): Promise<void> => {
    this.kill();
    if (this.system === 'ios') this.device.cookies.close();
    this.device.isInFront = true;
    await this.run(new Process(this.device));
  };

  kill(): void {
    this.app?.kill();
    this.app = undefined;
    this.device.hangUp();
  }

  get isRunning(): boolean {
    return this.app !== undefined;
  }

  /** Something goes wrong in the app's code that nobody has thought of. */
  failInside(message: string): void {
    this.app?.clock.set(() => {
      throw new Error(message);
    });
  }

  /** Installs a newer build of the app. Its data stay. */
  install(appVersion = this.device.build.appVersion): void {
    this.kill();
    this.device.build = buildOf(appVersion, Date.now());
  }

  texts = (): readonly string[] => [
    ...visible(this.views, ({ kind }) => /^(RCT|RNSVG)Text$/.test(kind)).map(textOf),
    ...this.device.dialogs.flatMap(({ texts }) => texts),
  ];

  /** The buttons on this screen that a thumb cannot reach. No screen on which something is pressed may have any. */
  outOfReach = () => outOfReach(this.views, this.device.shape, (view) => this.screen.placeOf(view));

  /** Whether the whole of this text stands below the other one. */
  isBelow(text: Wanted, other: Wanted): boolean {
    const [lower, upper] = [text, other].map((wanted) => {
      const [view] = visible(this.views, (one) => one.kind === 'RCTText' && isNamed(textOf(one), wanted));
      if (!view) throw new Error(`There is no text ${wanted}`);
      return this.screen.placeOf(view);
    });
    return Number(lower?.top) >= Number(upper?.top) + Number(upper?.height);
  }

  /** The texts with a word that does not fit into its line. */
  brokenTexts = () =>
    visible(this.views, ({ kind }) => kind === 'RCTText')
      .filter((view) => isBroken(view, textOf(view), this.screen.placeOf(view).width, this.device.shape))
      .map(textOf);

  sees = (text: Wanted) => this.until(`the text ${text}`, () => this.texts().some((one) => isNamed(one, text)));

  /** Waits until the screen reader has said it. */
  hears = (text: Wanted) => this.until(`the words ${text}`, () => this.device.heard.some((one) => isNamed(one, text)));

  isOn = (screen: string) =>
    this.until(`the screen "${screen}"`, () =>
      visible(this.views, isHeading).some((title) => isNamed(textOf(title), screen)),
    );

  press = async (name: Wanted): Promise<void> => {
    const button = await this.until(`the button ${name}`, () =>
      this.buttons().findLast((one) => isNamed(one.name, name)),
    );
    for (const one of this.outOfReach()) this.device.faults.push(`Nobody can press ${one}`);
    for (const one of visible(this.views, isButton).filter(saysIcon)) {
      this.device.faults.push(`A screen reader says the letter of the icon in "${nameOf(one)}"`);
    }
    // The app ignores a second press on the same spot that comes too soon, so wait as a reader would.
    this.skip(350);
    button.press();
    await pass(20);
  };

  /**
   * Draws a finger over that text, step by step. Answers whether it has moved the list there: Android's lists take a touch
   * that goes up or down, unless the app keeps it (`JSResponderHandler.kt`).
   */
  draw = async (text: Wanted, ...steps: readonly (readonly [x: number, y: number])[]): Promise<boolean> => {
    const isText = (view: View) => /Text$/.test(view.kind) && isNamed(textOf(view), text);
    const view = await this.until(`the text ${text}`, () => visible(this.views, isText)[0]);
    this.screen.touch(view, 'Start', 200, 400);
    for (const [x, y] of steps) {
      const isTaken = Math.abs(y) > SLOP && !(this.system === 'android' && this.screen.isTouchKept);
      this.screen.touch(view, isTaken ? 'Cancel' : 'Move', 200 + x, 400 + y);
      if (isTaken) return true;
    }
    this.screen.touch(view, 'End', 200, 400);
    return false;
  };

  /** Types into the field with that label. */
  type = async (label: Wanted, text: string) => this.fill((field) => isNamed(nameOf(field), label), text);
  typePin = async (pin: string) => this.fill(({ props }) => props.secureTextEntry === true, pin);

  /**
   * A scanner types a label as a keyboard does, and Enter. When Android's field loses the focus by that, the first view
   * that can have it gets it, and the next Enter presses that one (`ReactEditText.kt`, `ReactViewManager.kt`).
   */
  scan = async (label: string): Promise<void> => {
    this.app?.keyboard.write(label);
    if (this.app?.keyboard.submit()) {
      [this.focused] = visible(this.views, ({ props }) => props.accessible === true || props.focusable === true);
    } else if (this.system === 'android' && this.focused?.props.focusable) this.screen.press(this.focused);
    await pass(20);
  };

  /**
   * VoiceOver's gesture for "away from here". A view hears it that has asked for it, and that exists: one that only
   * arranges others may be left out (`ViewShadowNode.cpp`).
   */
  escape = async (): Promise<void> => {
    const hearing = [...allViews(this.views)].findLast(
      ({ props }) => props.onAccessibilityEscape && props.collapsable === false,
    );
    if (hearing) this.screen.happen(hearing, 'topAccessibilityEscape');
    await pass(20);
  };

  /** Android's back key. */
  pressBack = (): void => this.app?.emit('hardwareBackPress');

  /** Presses the back key, and waits for the screen below. */
  goBackTo = async (screen: string): Promise<void> => {
    this.pressBack();
    await this.isOn(screen);
  };

  /** Presses "Sign In", or another button that does the same, and answers the page of the identity provider. */
  async signIn(choice: Role | 'Cancel', button = 'Sign In') {
    await this.press(button);
    const { url, leave } = await this.until('the page of the identity provider', () => this.device.browserPage);
    this.device.browserPage = undefined;
    if (this.device.hasLittleMemory) this.kill();
    const person = seededPeople.find(({ role }) => role === choice);
    leave(person && (await choose(this.device.browser, url, { signum: person.signum })));
    if (!this.app) await this.start();
  }

  /** Chooses a PIN. Then the app fetches the databases. */
  async setUp(pin: string) {
    await this.typePin(pin);
    await this.press('Save');
  }

  /** Signs a user in and sets the phone up for them. */
  async belongsTo(role: Role, pin: string) {
    await this.start();
    await this.signIn(role);
    await this.setUp(pin);
  }

  /** Another app asks this one for something, which starts it if need be, and gets the answer. */
  isAsked(caller: string, extras: object): Promise<object> {
    const answer = new Promise<object>((resolve) => {
      this.device.asking = { caller, extras, answer: resolve };
    });
    const url = 'com.tolvane.vesk.vantor.debug://companion';
    this.device.openedBy = url;
    if (this.app) this.app.emit('url', { url });
    else void this.start();
    return answer;
  }

  /** The user looks at another app, or locks the phone. The app goes on, but soon without network. */
  leave = (): void => {
    this.moveApp(false);
    this.absence = this.clock.set(() => this.cutOff(!this.device.isInFront), NETWORK_STAYS);
  };
  comeBack = (): void => {
    this.clock.clear(this.absence);
    this.device.hasDeadLines = this.system === 'ios';
    this.cutOff(false);
    this.moveApp(true);
  };

  loseNetwork = () => this.setOnline(false);
  regainNetwork = () => this.setOnline(true);

  /** Switches to a module, which restarts the app. */
  async chooseModule(name: string) {
    await this.isOn('Modules');
    const { app } = this;
    await this.press(name);
    await this.until('the restart', () => this.app !== app);
    await this.isOn('Home');
  }

  /** Jumps ahead in time, so that no test waits for what the app does later. */
  skip(milliseconds: number): void {
    this.clock.skip(milliseconds);
    this.app?.clock.skip(milliseconds);
  }

  /** Runs the app's code. A restart runs it anew, and leaves what the system's libraries remember. */
  private async run(process: Process): Promise<void> {
    this.kill();
    if (!process.code.outlivesStart()) return;
    const bundle = bundleFor(this.system, this.sandbox.address);
    this.app = await App.start(this.device, process, bundle, () => process.restartSoon(() => void this.run(process)));
  }

  private setOnline(isOnline: boolean): void {
    this.device.isOnline = isOnline;
    if (!isOnline) this.device.hangUp();
    this.app?.emit('netInfo.networkStatusDidChange', networkState(this.device));
  }

  private cutOff(isCutOff: boolean): void {
    if (this.device.isCutOff === isCutOff) return;
    this.device.isCutOff = isCutOff;
    if (isCutOff) this.device.hangUp();
    if (this.system === 'ios') this.app?.emit('netInfo.networkStatusDidChange', networkState(this.device));
  }

  private moveApp(isInFront: boolean): void {
    moveApp(this.device, (name, event) => this.app?.emit(name, event), isInFront);
  }

  private get screen() {
    if (!this.app) throw new Error('The app is not running');
    return this.app.screen;
  }

  private get views(): readonly View[] {
    // Nobody is quick enough to press anything just before a restart.
    const { app } = this;
    return app && !app.clock.isStopped && !app.process.isRestarting ? app.screen.views : [];
  }

  /** The buttons that can be pressed. A dialog or window covers the others, and a spinner covers all. */
  private buttons(): readonly Button[] {
    const dialog = this.device.dialogs.at(-1);
    if (dialog) return dialog.buttons;
    if (visible(this.views, covering(this.device.shape)).length > 0) return [];
    const front = [...allViews(this.views)].findLast((view) => isWindow(view) && !isHidden(view));
    return visible(front ? [front] : this.views, isButton)
      .filter(isEnabled)
      .map((view) => ({ name: nameOf(view), press: () => this.screen.press(view) }));
  }

  private isSeen(field: View): boolean {
    const room = { top: this.device.shape.insets.top, bottom: this.app?.keyboard.top ?? 0 };
    return isSeen(this.views, field, room, (view) => this.screen.placeOf(view));
  }

  private async fill(isWanted: (field: View) => boolean, text: string) {
    const fields = () => visible(this.views, (view) => /TextInput/.test(view.kind) && isWanted(view));
    const count = await this.until('a field', () => fields().length || undefined);
    for (let index = 0; index < count; index += 1) {
      const [field] = fields().slice(index);
      if (!field) break;
      this.app?.keyboard.enter(field);
      // The screen makes room for the keyboard, and scrolls.
      await pass(20);
      this.skip(350);
      await pass(20);
      if (!this.isSeen(field)) this.device.faults.push(`Nobody sees what is typed into "${nameOf(field)}"`);
      this.app?.keyboard.write(text);
      await pass(20);
    }
  }

  private async until<Found>(what: string, find: () => Found): Promise<NonNullable<Exclude<Found, false>>> {
    const end = Date.now() + PATIENCE;
    for (;;) {
      const found = find();
      if (found) return found as NonNullable<Exclude<Found, false>>;
      const { faults, log } = this.device;
      if (faults.length || Date.now() > end) {
        const seen = {
          texts: this.texts(),
          buttons: this.buttons().map(({ name }) => name),
          faults,
          log: log.slice(-45),
        };
        throw new Error(`Waited for ${what}, and saw ${JSON.stringify(seen, undefined, 1)}`);
      }
      await pass(20);
    }
  }
}
