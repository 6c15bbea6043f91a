import { newUuid } from '../../../../device/random';
import { DataAccess } from '../../../data/access';
import { ErrorHandlerDescriptor } from '../../../data/dispatcher';
import { getActiveModuleInstanceId } from '../../../data/modules';
import { enteredAs } from '../core/enteredAs';
import { insertRow } from '../core/insertRow';
import { getCurrentDate, getFsmUserAsync } from '../core/RmaManager';
import { insertRequestEvent } from '../core/requestEvent';
import { REQUEST_EVENTS_TYPES } from '../core/rmaConstants';
import { stampsOf } from '../core/stamps';
import { FORMS, submitChange } from '../core/submitChange';
import { takeBackWish } from '../core/takeBackWish';
import type { PickupInputs, TextName } from './inputs';
import { CORRELATION_IDS_QUERY, GET_LAST_SEQUENCE_QUERY } from './queries';

const { fetchDataFromLocalStorage: read } = DataAccess.sql;

/** For each input: its column, and the server's name for it. The label is left out, since it repeats the name. */
const FIELDS: Readonly<Record<Exclude<TextName, 'placeLabel'>, readonly [column: string, field: string]>> = {
  name: ['name', 'name'],
  address: ['address', 'address'],
  address2: ['second_address', 'secondAddress'],
  address3: ['third_address', 'thirdAddress'],
  address4: ['fourth_address', 'fourthAddress'],
  postalCode: ['zippost', 'zippost'],
  city: ['city', 'city'],
  state_prov: ['state_prov', 'stateProv'],
  country: ['country', 'country'],
  contact: ['attention', 'attention'],
  phone: ['phone', 'phone'],
  email: ['email', 'email'],
  numberOfCarrier: ['pu_account_no', 'puAccountNo'],
  terms: ['terms', 'terms'],
  reference: ['reference', 'reference'],
  waybill: ['waybill', 'waybill'],
  packageNumber: ['pkg_count', 'pkgCount'],
  packageType: ['pkg_type', 'pkgType'],
  weight: ['pkg_total_wgt', 'pkgTotalWgt'],
  weightUnit: ['pkg_unit_of_meas_w', 'pkgUnitOfMeasW'],
  cubicSize: ['pkg_cubic', 'pkgCubic'],
  cubicSizeUnit: ['pkg_unit_of_meas_v', 'pkgUnitOfMeasV'],
  additionalText: ['text', 'text'],
};

const named = (which: 0 | 1) =>
  Object.fromEntries(Object.entries(FIELDS).map(([input, names]) => [input, names[which]])) as Record<
    keyof typeof FIELDS,
    string
  >;
const COLUMNS = named(0);
const SERVER_NAMES = named(1);

/** Asks for a pick-up of the returned units of these RMAs. If this rejects, nothing was asked for. */
export async function insertPickUpToLocalStorage(inputs: PickupInputs, requestIds: readonly string[]): Promise<void> {
  const { signum, region, personId } = await getFsmUserAsync();
  const now = getCurrentDate();
  const stamps = stampsOf({ personId, now });
  const [last] = await read<{ readonly lastSequence: number | null }>(GET_LAST_SEQUENCE_QUERY);
  const base = last?.lastSequence ? last.lastSequence + 1 : 0;
  const records = await read<{ readonly id: string }>(CORRELATION_IDS_QUERY, [JSON.stringify(requestIds)]);

  const rmas = requestIds.map((requestId) => ({ requestId, correlationId: newUuid() }));
  const columns = enteredAs(inputs, COLUMNS);

  await submitChange({
    frame: {
      formId: FORMS.PICK_UP,
      buttonId: 'Save',
      signum,
      moduleInstanceId: await getActiveModuleInstanceId(),
      created: now,
      MTransactionId: newUuid(),
      content: {
        region,
        createdBy: stamps.created_by,
        ...enteredAs(inputs, SERVER_NAMES),
        rmas,
      },
      MCorrelationId: newUuid(),
      Signum: signum,
    },
    descriptor: new ErrorHandlerDescriptor(
      'request',
      'content.rmas.requestId',
      'request_id',
      true,
      rmas.flatMap(({ correlationId }) => takeBackWish(correlationId)),
    ),
    record: records.map(({ id }) => id),
    statements: rmas.flatMap(({ requestId: request_id, correlationId: user_def22 }, index) => {
      const sequence = base + index + 1;
      return [
        insertRequestEvent({
          sequence: -sequence,
          requestId: request_id,
          type: REQUEST_EVENTS_TYPES.PICK_UP_LOCAL,
          correlationId: user_def22,
          personId,
          now,
        }),
        insertRow('tolva_rma_pickup', { request_id, sequence, ...columns, ...stamps, user_def22 }),
      ];
    }),
  });
}
