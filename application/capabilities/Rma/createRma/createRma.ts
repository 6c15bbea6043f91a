import { type AppThunk, sliceOf } from '../../../../base/store';
import type { Statement } from '../../../../device/sqlite';
import { Dispatcher } from '../../../data/dispatcher';
import { getActiveModuleInstanceId } from '../../../data/modules';
import { insertRow } from '../core/insertRow';
import { generateRequestId, getCurrentDate, getFsmUserAsync } from '../core/RmaManager';
import { REQUEST_STATUS } from '../core/rmaConstants';
import { submitChange } from '../core/submitChange';
import { forgetForms, forgetFormsWith } from '../core/unfinished/forms';
import { correctionsOf, lineFormOf } from '../NewRma/formNames';
import { newRmaSlice } from '../NewRma/slice';
import { createRmaFrame } from './frame';
import { findAddress, findContact } from './lookups';
import { withOwnAddress } from './ownAddress';
import { contactRow, lineRow, requestRow } from './rows';
import { keepOrder, orderedRow } from './sentOrder';

interface Base {
  /** The refused RMA that this one replaces. */
  readonly baseRequestId?: string;
}

const markAsDeleted = (requestId: string): Statement => ({
  sql: 'UPDATE request SET req_status = ? WHERE request_id = ?',
  parameters: [REQUEST_STATUS.Deleted, requestId],
});

/** Orders the RMA in the form. If this rejects, nothing was ordered. */
export const createRma =
  ({ baseRequestId }: Base): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const order = sliceOf(getState(), newRmaSlice);
    const { inputs, rmaLines, keptAs } = order;
    if (rmaLines.length === 0) throw new Error('Unable to create RMA, there is no selected Lines, aborting');

    const user = await getFsmUserAsync();
    const address = await findAddress(inputs.shipTo.value, inputs.placeId.value);
    const person = await findContact(inputs, user, baseRequestId);

    const origin = { requestId: generateRequestId(), personId: String(user.personId ?? ''), now: getCurrentDate() };
    const request = requestRow({ inputs }, address, origin);
    const lines = rmaLines.map((line, index) => ({ line, row: lineRow(line, index, origin) }));
    const contact = contactRow(person, origin);

    const frame = createRmaFrame({
      region: user.region,
      moduleInstanceId: await getActiveModuleInstanceId(),
      request,
      notaFiscal: inputs.notaFiscal.value.trim(),
      lines,
      contact,
      address,
    });
    const rows = withOwnAddress(address, [
      insertRow('request', request),
      ...lines.map(({ row }) => insertRow('request_line', row)),
      insertRow('request_contact', contact),
      ...(baseRequestId ? [markAsDeleted(baseRequestId)] : []),
      ...keepOrder(frame),
    ]);
    // What was ordered must not be offered again. All else that is kept stays.
    const unfinished = [
      ...forgetForms(keptAs, ...rmaLines.map((line) => lineFormOf(order, line))),
      ...(baseRequestId ? forgetFormsWith(correctionsOf(baseRequestId)) : []),
    ];
    await submitChange({
      frame,
      descriptor: orderedRow,
      record: request.user_def22,
      statements: [...rows, ...unfinished],
      lasting: rows,
    });
    if (baseRequestId) await Dispatcher.forgetSettled();
  };
