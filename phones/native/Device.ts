import type { WebSocket } from 'ws';
import { BlockFiles } from '../../device/disk/BlockFiles';
import { createBrowserFetch } from '../../sandbox/testing/browserFetch';
import { Cookies } from '../../sandbox/testing/cookies';
import type { Shape } from './screen';

export type System = 'android' | 'ios';

/** An iPhone with a notch, and an Android phone with the three buttons. */
const SHAPES: Readonly<Record<System, Shape>> = {
  android: { width: 360, height: 800, insets: { top: 24, right: 0, bottom: 48, left: 0 } },
  ios: { width: 390, height: 844, insets: { top: 47, right: 0, bottom: 34, left: 0 } },
};

interface Dialog {
  readonly texts: readonly string[];
  readonly buttons: readonly { readonly name: string; readonly press: () => void }[];
}

/** What a phone keeps while the app is closed, and where it is. */
export class Device {
  /** Each start of the app finds the phone as it is held by then. */
  shape: Shape;
  readonly files = new BlockFiles();
  readonly secrets = new Map<string, string>();
  readonly cookies = new Cookies();
  /** The system's browser, with cookies of its own. */
  readonly browser = createBrowserFetch();
  /** Builds for development have none. */
  hasUpdates = true;
  /** The manifests of downloaded code packages, by deployment. */
  readonly codePackages = new Map<string, string>();
  deployment = 'sandbox-default';
  isOnline = true;
  /** The open connections over which servers speak first. */
  readonly lines = new Set<WebSocket>();
  /** What the system's browser shows in front of the app, until its user leaves by an address, or with nothing. */
  browserPage?: { readonly url: string; readonly leave: (address?: string) => void };
  /** Links and files that the app has other apps open. */
  readonly opened: string[] = [];
  /** The companion apps on the phone, and what they were started with. */
  readonly installed = new Set<string>();
  readonly started = new Map<string, object>();
  /** Another app that waits for an answer of this one. */
  asking?: { readonly caller: string; readonly extras: object; readonly answer: (extras: object) => void };
  /** Those of the system, the front one last. */
  readonly dialogs: Dialog[] = [];
  /** What the app wrote to the system's log. */
  readonly log: string[] = [];
  /** What must not happen on any phone. */
  readonly faults: string[] = [];

  constructor(
    readonly system: System,
    /** Where the back end is. */
    readonly sandbox: string,
  ) {
    this.shape = SHAPES[system];
  }

  /** Without network, or without the app, nobody hears a server. */
  hangUp(): void {
    for (const line of this.lines) line.terminate();
    this.lines.clear();
  }

  /** Shows a dialog of the system, which a press of any button closes. */
  show({ texts, buttons }: Dialog): void {
    const closing = buttons.map(({ name, press }) => ({
      name,
      press: () => {
        this.dialogs.pop();
        press();
      },
    }));
    this.dialogs.push({ texts, buttons: closing });
  }
}
