import { getStore } from '../holders/storeHolder';
import { Logger } from '../log/Logger';

const logger = new Logger('CallbackUtil');

// biome-ignore lint/suspicious/noExplicitAny: takes callbacks of every shape.
type AnyFunction = (...values: any[]) => any;

export const isFunction = (value: unknown): value is AnyFunction => typeof value === 'function';

/** Runs somebody else's optional callback. If it throws, that is logged and goes no further. */
export function callIfFunc<Callback extends AnyFunction>(
  callback: Callback | undefined | null,
  ...values: Parameters<Callback>
): ReturnType<Callback> | undefined {
  if (!isFunction(callback)) return undefined;
  try {
    return callback(...values);
  } catch (error) {
    logger.error(`callIfFunc_func: ${Logger.formatErrorLog(error)}`);
    return undefined;
  }
}

export const isOffline = (): boolean => Boolean(getStore()?.getState().commonDataState.isOfflineMode);

export async function doWhenOnline<Result>(
  onlineAction: () => Result | Promise<Result>,
  offlineAction?: () => Result | Promise<Result>,
): Promise<Result | undefined> {
  if (!isOffline()) return onlineAction();
  if (offlineAction) return isFunction(offlineAction) ? offlineAction() : undefined;
  logger.debug('No offline action to perform');
  return undefined;
}
