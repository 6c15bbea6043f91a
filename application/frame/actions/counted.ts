import type { Slice, UnknownAction } from '@reduxjs/toolkit';
import { Logger } from '../../../base/log/Logger';
import type { AppThunk } from '../../../base/store';
import { loadingCounter, type WithLoading } from '../slices/loading';
import { type FailureMessage, wrapAction } from './ActionWrapper';

/**
 * What surrounds nearly every action of a screen: its slice counts it while it runs, and the user hears of an exception,
 * in the action's own words where it has some, and can report it. Refusals of a service are values, which the action
 * itself deals with.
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
