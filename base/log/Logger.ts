import { config } from '../config';

/** In rising order. The hub client has the same scale, so that one setting serves both. */
export const logLevels = { trace: 0, debug: 1, info: 2, warn: 3, error: 4 } as const;
export type LogLevel = keyof typeof logLevels;

let chosenLevel: number | undefined;

const isLogLevel = (level: unknown): level is LogLevel => Object.hasOwn(logLevels, String(level));

/** The user chooses which lines the log has. Without a choice the build decides. */
export function chooseLogLevel(level: unknown): void {
  chosenLevel = isLogLevel(level) ? logLevels[level] : undefined;
}

function asJson(value: unknown, indent?: number): string {
  try {
    return JSON.stringify(value, null, indent) ?? String(value);
  } catch {
    // A record that contains itself has no JSON text.
    return String(value);
  }
}

function isPlainRecord(value: object): boolean {
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

export class Logger {
  constructor(readonly LOG_PREFIX = 'Logger') {}

  static prepareDate(flag = false): string {
    return flag ? `${new Date().toLocaleString().trim()} ` : '';
  }

  static preparePrefix(tag = ''): string {
    return tag ? `[${tag}] ` : '';
  }

  static formatLog(message: unknown, tag?: string, flag?: boolean): string {
    const text = typeof message === 'string' ? message : asJson(message);
    return Logger.preparePrefix(tag) + Logger.prepareDate(flag) + text;
  }

  /** Writes errors as their message, which can stand in a notice as well as in the log. */
  static formatErrorLog(message: unknown, tag?: string, flag?: boolean): string {
    return Logger.preparePrefix(tag) + Logger.prepareDate(flag) + Logger.errorText(message);
  }

  private static errorText(value: unknown): string {
    if (typeof value === 'string') return value;
    if (typeof value !== 'object' || value === null) return String(value);
    const { message } = value as { message?: unknown };
    if (message) return String(message);
    const hasOwnText = value.toString !== Object.prototype.toString && value.toString !== Error.prototype.toString;
    return hasOwnText && !isPlainRecord(value) ? String(value) : asJson(value);
  }

  /** Ask this before building a text that takes long. */
  isLevelEnabled(level?: LogLevel): boolean {
    return isLogLevel(level) && (chosenLevel ?? config.MINIMAL_LOG_LEVEL) <= logLevels[level];
  }

  trace(message: unknown, date = false): void {
    if (message && this.isLevelEnabled('trace')) console.debug(Logger.formatLog(message, this.LOG_PREFIX, date));
  }

  debug(message: unknown, date = false): void {
    if (message && this.isLevelEnabled('debug')) console.debug(Logger.formatLog(message, this.LOG_PREFIX, date));
  }

  infoDir(message: unknown, object: unknown): void {
    this.info(message, true);
    this.dir(object);
  }

  info(message: unknown, date = false): void {
    if (message && this.isLevelEnabled('info')) console.info(Logger.formatLog(message, this.LOG_PREFIX, date));
  }

  log(message: unknown, date = false): void {
    if (message && this.isLevelEnabled('info')) console.log(Logger.formatLog(message, this.LOG_PREFIX, date));
  }

  warn(message: unknown, date = false): void {
    if (message && this.isLevelEnabled('warn')) console.warn(Logger.formatErrorLog(message, this.LOG_PREFIX, date));
  }

  error(message: unknown, date = false): void {
    if (message && this.isLevelEnabled('error')) console.error(Logger.formatErrorLog(message, this.LOG_PREFIX, date));
  }

  dir(object: unknown, date = false): void {
    if (!object || !this.isLevelEnabled('debug')) return;
    if (typeof console.dir === 'function') {
      console.debug(`${Logger.preparePrefix(this.LOG_PREFIX)}${Logger.prepareDate(date)}Object:`);
      console.dir(object);
    } else {
      this.debug(asJson(object, 2), date);
    }
  }
}
