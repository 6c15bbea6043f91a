import type { Slice, UnknownAction } from '@reduxjs/toolkit';
import { Logger } from '../../../../base/log/Logger';
import type { AppThunk } from '../../../../base/store';
import { wrapAction } from '../../../frame/actions/ActionWrapper';
import { loadingCounter, type WithLoading } from '../../../frame/slices/loading';

const logger = new Logger('SiteAnalytics');

/**
 * Counts actions in their slice while they run. Refusals are values, which the actions deal with; whatever else goes
 * wrong is told to the user, who can report it.
 */
export function countedBy<State extends WithLoading>(
  slice: Pick<Slice<State>, 'name' | 'reducer'>,
  store: (count: number) => UnknownAction,
) {
  const counter = loadingCounter(slice, store);
  return (action: AppThunk<Promise<unknown>>): AppThunk<Promise<unknown>> =>
    wrapAction(action, logger).withLoadingState(counter).onExceptionWithErrorNotification().toAction();
}
