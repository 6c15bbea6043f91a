import type { Browser, BrowserContext, Disposable, Locator, Page } from 'playwright-core';
import type { Role } from '../sandbox/people';
import type { Sandbox } from '../sandbox/server';

const APP_FILE = /^\/($|_expo\/|assets\/)/;

/** A phone in a user's hand: what they do with it, and what they see. */
export class Phone {
  readonly typedPins = new Set<string>();
  private pageLoadsOffline?: Disposable;
  private lastPress = 0;
  /** Runs on each screen that the user reads or presses a button on. */
  atEachScreen: () => Promise<void> = async () => {};

  private constructor(
    readonly sandbox: Sandbox,
    readonly context: BrowserContext,
    readonly page: Page,
  ) {}

  /** A new phone, which nobody has used yet. */
  static async unpack(browser: Browser, sandbox: Sandbox): Promise<Phone> {
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      // Without this, a page that was loaded offline could not connect to the sandbox's hub later.
      permissions: ['local-network-access'],
    });
    const page = await context.newPage();
    await page.clock.install();
    return new Phone(sandbox, context, page);
  }

  /** Chooses the light theme before the first start. */
  likesLight = () =>
    this.page.addInitScript(() => {
      if (location.protocol === 'http:') localStorage.SETTINGS ??= '{"preferences":{"darkTheme":false}}';
    });

  /** Starts the app, as a tap on its icon does. */
  start = async () => void (await this.page.goto(this.sandbox.address));

  text = (text: string | RegExp): Locator => this.page.getByText(text, { exact: true }).filter({ visible: true });
  sees = (text: string | RegExp) => this.text(text).first().waitFor();
  /** Presses a button by its text, or by the label of its icon. */
  press = async (name: string | RegExp) => {
    const button = this.page.getByRole('button', { name, exact: true }).filter({ visible: true });
    await button.waitFor();
    await this.atEachScreen();
    // The app ignores a second press on the same spot that comes too soon, so wait as a reader would.
    await this.page.waitForTimeout(Math.max(0, this.lastPress + 350 - Date.now()));
    await button.click();
    this.lastPress = Date.now();
  };
  isOn = async (screen: string) => {
    await this.page.getByRole('heading', { name: screen }).filter({ visible: true }).first().waitFor();
    await this.atEachScreen();
  };

  /** Presses "Sign In", or another button that does the same, and chooses on the identity provider's page. */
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

  /** Types a PIN, twice where the form asks for it twice. */
  async typePin(pin: string) {
    this.typedPins.add(pin);
    const fields = this.page.locator('input[type=password]');
    await fields.first().waitFor();
    for (const field of await fields.all()) await field.fill(pin);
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
    await this.leaveModulesAsTheyAre();
  }

  /** After the set-up, a user with several modules is asked to choose one. */
  async leaveModulesAsTheyAre() {
    await this.isOn('Modules');
    await this.press('Back');
    await this.isOn('Home');
  }

  /** Cuts the phone off from the servers. The app's own files stay available, as if it were installed. */
  async loseNetwork() {
    await this.context.route(`${this.sandbox.address}/**`, async (route) => {
      const { pathname } = new URL(route.request().url());
      if (!APP_FILE.test(pathname)) return route.fallback();
      const file = await fetch(this.sandbox.address + pathname);
      const contentType = file.headers.get('Content-Type') ?? '';
      return route.fulfill({ body: Buffer.from(await file.arrayBuffer()), contentType });
    });
    await this.context.setOffline(true);
    // Chromium 150 tells a page that is loaded from now on that there is a network.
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
