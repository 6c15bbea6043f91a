import { Logger } from './Logger';

type Level = 'info' | 'warn' | 'error';

type RecurringLog = Readonly<Record<Level, (message: unknown) => void>> & {
  /** Call this when the work has succeeded: from then on every failure is logged again. */
  readonly hasWorked: () => void;
};

/** The lines that each work has logged since it last succeeded. */
const told = new Map<string, Set<string>>();

/**
 * The log of work that repeats by itself. It logs each failure once until the work succeeds: a long failure would
 * otherwise push its own cause out of the log.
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
