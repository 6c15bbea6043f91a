import { type ConsoleFunction, rowLevels } from './rows';

type Write = (name: ConsoleFunction, message: unknown) => void;
type Print = (message: unknown) => void;

interface Failure {
  readonly error?: unknown;
  readonly message?: string;
  readonly reason?: unknown;
}

/** Only browsers have it. */
declare const addEventListener: ((event: string, listener: (failure: Failure) => void) => void) | undefined;

/** From now on `write` also gets every line of the console. */
export function captureConsole(write: Write): void {
  for (const name of Object.keys(rowLevels) as ConsoleFunction[]) {
    const print: Print | undefined = console[name];
    if (!print) continue;
    console[name] = (message?: unknown) => {
      print.call(console, message);
      write(name, message);
    };
  }
}

/** Phones print uncaught errors by the console's functions, which are captured already. Browsers only show them. */
export function captureUncaughtErrors(write: Write): void {
  if (typeof addEventListener !== 'function') return;
  addEventListener('error', ({ error, message }) => write('error', error ?? message));
  addEventListener('unhandledrejection', ({ reason }) => write('error', reason));
}
