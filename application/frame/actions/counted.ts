import type { Slice, UnknownAction } from '@reduxjs/toolkit';
import { Logger } from '../../../base/log/Logger';
import type { AppThunk } from '../../../base/store';
import { loadingCounter, type WithLoading } from '../slices/loading';
import { type FailureMessage, wrapAction } from './ActionWrapper';

/**
 * Wraps nearly every action of a screen. The slice counts it while it runs. If it throws, the user reads why, in the
 * action's own words where it has some, and can report it. A service that refuses does not throw: its answer says so,
 * and the action itself deals with that.
 */
export function countedBy<State extends WithLoading>(
  slice: Pick<Slice<State>, 'name' | 'reducer'>,
  store: (count: number) => UnknownAction,
  logger = new Logger(slice.name),
) {
  const counter = loadingCounter(slice, store);
  return (action: AppThunk<Promise<unknown>>, failure?: FailureMessage): AppThunk<Promise<unknown>> =>
    wrapAction(action, logger).withLoadingState(counter).onExceptionWithErrorNotification(failure).toAction();
}
