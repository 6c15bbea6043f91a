import { CodeChoice } from './codePackages';
import type { Device } from './Device';

interface OpenDatabase {
  readonly path: string;
  isInTransactionSync(): boolean;
}

/** What the libraries' native side remembers until the system ends the app. A restart of the app's code does not. */
export class Process {
  readonly code: CodeChoice;
  readonly databases = new Set<OpenDatabase>();

  constructor(device: Device) {
    this.code = new CodeChoice(device);
  }
}
