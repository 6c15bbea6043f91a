import type { UnknownAction } from '@reduxjs/toolkit';
import type { Logger } from '../../../../../base/log/Logger';
import type { AppThunk } from '../../../../../base/store';
import { t } from '../../../../../base/texts';
import { vantorToast } from '../../../../../base/utils/vantorToast';
import type { ServiceError, ServiceResponse } from '../../../../frame/requests/ServiceResponse';

interface Report {
  readonly logger: Logger;
  readonly setLoading: (isLoading: boolean) => UnknownAction;
  readonly setErrors: (errors: readonly string[]) => UnknownAction;
  /** What the user reads when a question fails. Without this, it is the service's own text. */
  readonly messageOf?: (error?: ServiceError) => string;
}

/** If a search is refused for these reasons, the screen stays as it is. */
const PASSING: Readonly<Record<number, string>> = {
  403: 'ManagementCockpit.HwReturnInsights.NoPermissionError',
  504: 'ManagementCockpit.HwReturnInsights.TimedOutError',
};

function toldBy({ status, message }: Partial<ServiceError> = {}): string {
  if (!status) return t('Commons.ApplicationError');
  return message || t('ManagementCockpit.Commons.DataWarehouseAnavailableMessage');
}

/**
 * Asks a report's service. Only the answer to the newest question counts. An earlier one, or one to a screen that was
 * closed, would be shown with choices that it does not belong to.
 */
export function reportQuestions({ logger, setLoading, setErrors, messageOf = toldBy }: Report) {
  let newest = 0;

  /** Resolves with the answer. If that comes too late, or the user was told of a failure, it resolves with nothing. */
  const ask =
    <Payload>(
      question: () => Promise<ServiceResponse<Payload>>,
      passing: typeof PASSING = {},
    ): AppThunk<Promise<{ readonly payload?: Payload } | undefined>> =>
    async (dispatch) => {
      newest += 1;
      const own = newest;
      dispatch(setLoading(true));
      const answer = await question();
      if (own !== newest) return undefined;
      dispatch(setLoading(false));
      if (answer.ok) {
        dispatch(setErrors([]));
        return answer;
      }
      const { statusCode, error } = answer;
      logger.error(`HTTP Status ${error?.status}, Message: ${error?.message}`);
      const toast = passing[statusCode];
      if (toast) vantorToast.showCustomToast({ text: t(toast), duration: 3000 });
      else dispatch(setErrors([messageOf(error)]));
      return undefined;
    };

  return {
    ask,
    search: <Payload>(question: () => Promise<ServiceResponse<Payload>>) => ask(question, PASSING),
    /** Ignores all answers that are still to come. */
    drop: (): AppThunk => (dispatch) => {
      newest += 1;
      dispatch(setLoading(false));
    },
  };
}
