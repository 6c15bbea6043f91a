import type { Browser, BrowserContext, Disposable, Locator, Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';

const APP_FILE = /^\/($|_expo\/|assets\/)/;

type Role = "A customer's user" | 'A field engineer' | 'A member of the support group';

/** A phone in somebody's hand: what they do with it, and what they see on it. */
export class Phone {
  readonly typedPins = new Set<string>();
  private pageLoadsOffline?: Disposable;
  private lastPress = 0;
  /** What else happens at each screen that somebody reads or presses a button of. */
  atEachScreen: () => Promise<void> = async () => {};

  private constructor(
    readonly sandbox: Sandbox,
    readonly context: BrowserContext,
    readonly page: Page,
  ) {}

  /** Fresh from the box: nobody has used it yet. */
  static async unpack(browser: Browser, sandbox: Sandbox): Promise<Phone> {
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      // A page that was loaded without network would not be let near the sandbox's hub later.
      permissions: ['local-network-access'],
    });
    const page = await context.newPage();
    await page.clock.install();
    return new Phone(sandbox, context, page);
  }

  /** Chooses the light theme before the app first starts. */
  likesLight = () =>
    this.page.addInitScript(() => {
      if (location.protocol === 'http:') localStorage.SETTINGS ??= '{"preferences":{"darkTheme":false}}';
    });

  /** Starts the app, as a tap on its icon does, or anew after it was closed. */
  start = async () => void (await this.page.goto(this.sandbox.address));

  text = (text: string | RegExp): Locator => this.page.getByText(text, { exact: true }).filter({ visible: true });
  sees = (text: string | RegExp) => this.text(text).first().waitFor();
  /** A button by its text, or by what its picture stands for. */
  press = async (name: string | RegExp) => {
    const button = this.page.getByRole('button', { name, exact: true }).filter({ visible: true });
    await button.waitFor();
    await this.atEachScreen();
    // Whoever presses one spot twice at once has not seen what the first press brought there.
    await this.page.waitForTimeout(Math.max(0, this.lastPress + 350 - Date.now()));
    await button.click();
    this.lastPress = Date.now();
  };
  isOn = async (screen: string) => {
    await this.page.getByRole('heading', { name: screen }).filter({ visible: true }).first().waitFor();
    await this.atEachScreen();
  };

  /** From "Sign In", or another button that leads there, through the page of the identity provider. */
  async signIn(choice: Role | 'Cancel', button = 'Sign In') {
    const provider = this.page.waitForEvent('popup');
    await this.press(button);
    await (await provider).getByRole('button', { name: choice }).click();
  }

  async signOut() {
    await this.press('Main Menu');
    await this.press(/Logout of the app/);
    await this.press('Yes');
    await this.sees('Sign In');
  }

  /** Into the one field for a PIN, or into both where it must be repeated. */
  async typePin(pin: string) {
    this.typedPins.add(pin);
    const fields = this.page.locator('input[type=password]');
    await fields.first().waitFor();
    for (const field of await fields.all()) await field.fill(pin);
  }

  /** From the choice of a PIN until the databases are there. */
  async setUp(pin: string) {
    await this.typePin(pin);
    await this.press('Save');
  }

  /** Makes it the phone of somebody who signed in and set it up. */
  async belongsTo(role: Role, pin: string) {
    await this.start();
    await this.signIn(role);
    await this.setUp(pin);
    await this.leaveModulesAsTheyAre();
  }

  /** Who has a choice of modules is asked for it after the set-up. */
  async leaveModulesAsTheyAre() {
    await this.isOn('Modules');
    await this.press('Back');
    await this.isOn('Home');
  }

  /** The app's own code stays within reach: on a phone it is installed. */
  async loseNetwork() {
    await this.context.route(`${this.sandbox.address}/**`, async (route) => {
      const { pathname } = new URL(route.request().url());
      if (!APP_FILE.test(pathname)) return route.fallback();
      const file = await fetch(this.sandbox.address + pathname);
      const contentType = file.headers.get('Content-Type') ?? '';
      return route.fulfill({ body: Buffer.from(await file.arrayBuffer()), contentType });
    });
    await this.context.setOffline(true);
    // Chromium 150 tells a page that loads from now on that it is online.
    this.pageLoadsOffline = await this.context.addInitScript(() => {
      Object.defineProperty(navigator, 'onLine', { configurable: true, value: false });
    });
  }

  async regainNetwork() {
    await this.context.unrouteAll({ behavior: 'wait' });
    await this.pageLoadsOffline?.dispose();
    await this.context.setOffline(false);
    await this.page.evaluate(() => {
      Reflect.deleteProperty(navigator, 'onLine');
      window.dispatchEvent(new Event('online'));
    });
  }
}
