import { type Navigation, paramsOf } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { joinWithoutUselessSeparators } from '../../../../base/utils/stringUtils';
import { capabilityAbout } from '../../../shell/capabilitiesService/capabilityAbout';
import { findSentOrder } from '../createRma/sentOrder';
import { counted } from './actions';
import type { RmaDetailsData } from './details';
import { rmaDetailsSlice } from './slice';

/** The id by which the server's staff can find the order. */
async function traceOf({ MCorrelationId }: RmaDetailsData): Promise<string[]> {
  if (!MCorrelationId) return [];
  const sent = await findSentOrder(MCorrelationId);
  return [sent ? `MTransactionId: ${sent.mTransactionId}` : `MCorrelationId: ${MCorrelationId}`];
}

function commentsOf({ CustomErrorStatus, CustomErrorMessage }: RmaDetailsData, errors: readonly string[]): string {
  if (!CustomErrorStatus.value) return joinWithoutUselessSeparators(errors, '\n');
  return `\nError status: ${CustomErrorStatus.value}\nError message: ${CustomErrorMessage.value ?? ''}`;
}

/** Opens the feedback form, filled with all that helps to find out what is wrong with the RMA. */
export const navigateToFeedback = (navigation: Navigation): AppThunk<Promise<unknown>> =>
  counted(async (_dispatch, getState) => {
    const { Data, errors } = sliceOf(getState(), rmaDetailsSlice);
    const content = [
      `RMA number: ${Data.Number.value || paramsOf<'DetailsRma'>(navigation).requestId}`,
      `Created date: ${Data.CreatedDate.value ?? ''}`,
      ...(await traceOf(Data)),
      `Comments: ${commentsOf(Data, errors)}`,
    ];
    navigation.navigate('FeedbackView', {
      subject: 'RMA error',
      capability: capabilityAbout('rma'),
      content: content.join('\n'),
      attachLogs: true,
    });
  });
