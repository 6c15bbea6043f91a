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

/** The label of the place is left out, since it repeats the name. */
type Entered = Exclude<TextName, 'placeLabel'>;

/** The column that keeps each input. */
const COLUMNS: Readonly<Record<Entered, string>> = {
  name: 'name',
  address: 'address',
  address2: 'second_address',
  address3: 'third_address',
  address4: 'fourth_address',
  postalCode: 'zippost',
  city: 'city',
  state_prov: 'state_prov',
  country: 'country',
  contact: 'attention',
  phone: 'phone',
  email: 'email',
  numberOfCarrier: 'pu_account_no',
  terms: 'terms',
  reference: 'reference',
  waybill: 'waybill',
  packageNumber: 'pkg_count',
  packageType: 'pkg_type',
  weight: 'pkg_total_wgt',
  weightUnit: 'pkg_unit_of_meas_w',
  cubicSize: 'pkg_cubic',
  cubicSizeUnit: 'pkg_unit_of_meas_v',
  additionalText: 'text',
};

/** The server's name for each input. */
const SERVER_NAMES: Readonly<Record<Entered, string>> = {
  name: 'name',
  address: 'address',
  address2: 'secondAddress',
  address3: 'thirdAddress',
  address4: 'fourthAddress',
  postalCode: 'zippost',
  city: 'city',
  state_prov: 'stateProv',
  country: 'country',
  contact: 'attention',
  phone: 'phone',
  email: 'email',
  numberOfCarrier: 'puAccountNo',
  terms: 'terms',
  reference: 'reference',
  waybill: 'waybill',
  packageNumber: 'pkgCount',
  packageType: 'pkgType',
  weight: 'pkgTotalWgt',
  weightUnit: 'pkgUnitOfMeasW',
  cubicSize: 'pkgCubic',
  cubicSizeUnit: 'pkgUnitOfMeasV',
  additionalText: 'text',
};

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
