import { Logger } from './Logger';

type Level = 'info' | 'warn' | 'error';

type RecurringLog = Readonly<Record<Level, (message: unknown) => void>> & {
  /** Tells that what failed has ended. From now on every failure is a new one. */
  readonly hasWorked: () => void;
};

/** What each work has told since it last went well. */
const told = new Map<string, Set<string>>();

/**
 * The log of work that begins again and again by itself. It tells a failure once, until it is another one or has ended:
 * a long one would push its own cause out of the log.
 */
export function recurringLog(logger: Logger, work: string): RecurringLog {
  const once = (level: Level) => (message: unknown) => {
    const line = Logger.formatErrorLog(message, level);
    const lines = told.get(work) ?? new Set();
    if (lines.has(line)) return;
    told.set(work, lines.add(line));
    logger[level](message);
  };
  return {
    info: once('info'),
    warn: once('warn'),
    error: once('error'),
    hasWorked: () => {
      if (told.delete(work)) logger.info('Works again');
    },
  };
}
