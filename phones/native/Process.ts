import { CodeChoice } from './codePackages';
import type { Device } from './Device';

interface OpenDatabase {
  readonly path: string;
  /** Whether it keeps its file from the changes of others. */
  readonly isAtWork: () => boolean;
}

/** What the libraries' native side remembers until the system ends the app. A restart of the app's code does not. */
export class Process {
  readonly code: CodeChoice;
  readonly databases = new Set<OpenDatabase>();
  private restartNow?: () => void;

  constructor(device: Device) {
    this.code = new CodeChoice(device);
  }

  get isRestarting(): boolean {
    return this.restartNow !== undefined;
  }

  /** A restart cuts the app's code off wherever it is. The worst moment is amid the work of a database. */
  mayRestart(): void {
    if ([...this.databases].some(({ isAtWork }) => isAtWork())) this.restartNow?.();
  }

  /** The app's code goes on until the system is ready. */
  restartSoon(restart: () => void): void {
    const timer = setTimeout(() => this.restartNow?.(), 10);
    this.restartNow = () => {
      clearTimeout(timer);
      this.restartNow = undefined;
      restart();
    };
  }
}
