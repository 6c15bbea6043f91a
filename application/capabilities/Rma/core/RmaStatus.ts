import { DataAccess } from '../../../data/access';
import { REQUEST_EVENTS_TYPES, REQUEST_STATUS, RMA_SUB_STATUSES, type RmaSubStatus } from './rmaConstants';
import { GET_REQUEST_EVENTS_BY_REQUEST_ID } from './rmaQueries';

/** The columns from which the status is made. */
export interface RmaWithStatus {
  readonly Status?: string | null;
  readonly RequestId?: string | null;
  readonly CustomErrorStatus?: string | null;
  readonly CustomErrorMessage?: string | null;
}

export interface RmaEvent {
  readonly event_type: string;
  /** Negative until the server has accepted the event from this phone. */
  readonly sequence: number | string;
}

const { CHANGE, CANCEL, PICK_UP, PICK_UP_LOCAL } = REQUEST_EVENTS_TYPES;

function subStatusOf({ event_type, sequence }: RmaEvent): RmaSubStatus | undefined {
  const isLocal = Number(sequence) < 0;
  switch (event_type) {
    case PICK_UP.NAME:
      return RMA_SUB_STATUSES.PICK_UP_REQUESTED;
    case PICK_UP_LOCAL.NAME:
      return RMA_SUB_STATUSES.PICK_UP_PENDING;
    case CHANGE.NAME:
      return isLocal ? RMA_SUB_STATUSES.CHANGE_PENDING : RMA_SUB_STATUSES.CHANGE_REQUESTED;
    case CANCEL.NAME:
      return isLocal ? RMA_SUB_STATUSES.CANCEL_PENDING : RMA_SUB_STATUSES.CANCEL_REQUESTED;
    default:
      return undefined;
  }
}

/** The newest event of each kind counts. If the server has confirmed a pick-up, the phone's own event does not. */
function subStatusesOf(events: readonly RmaEvent[]): RmaSubStatus[] {
  const newest = new Map<string, RmaEvent>();
  for (const event of events) if (!newest.has(event.event_type)) newest.set(event.event_type, event);
  if (newest.has(PICK_UP.NAME)) newest.delete(PICK_UP_LOCAL.NAME);
  return [...newest.values()].flatMap((event) => subStatusOf(event) ?? []);
}

const includes = (subs: readonly RmaSubStatus[], { NAME }: RmaSubStatus) => subs.some((sub) => sub.NAME === NAME);

/** The status that the user reads. It combines the stored status, a refusal and what was asked for since. */
export class RmaStatus {
  readonly mainStatus: string;
  readonly subStatuses: RmaSubStatus[];

  /** `events` begins with the newest. */
  constructor(
    readonly rma: RmaWithStatus,
    events?: readonly RmaEvent[],
  ) {
    this.mainStatus = rma.CustomErrorStatus || rma.CustomErrorMessage ? REQUEST_STATUS.Error : (rma.Status ?? '');
    this.subStatuses = Array.isArray(events) ? subStatusesOf(events) : [];
  }

  static getSubstatusDisplayName = (sub?: RmaSubStatus): string => sub?.DESC ?? '';

  static prepareHumanRedableRmaStatus(main: string, subs: readonly RmaSubStatus[]): string {
    const alone = subs.find(({ isMainStatusVisible }) => !isMainStatusVisible);
    if (alone) return RmaStatus.getSubstatusDisplayName(alone);
    if (subs.length === 0 || main === REQUEST_STATUS.Error) return main;
    return `${main} (${subs.map(RmaStatus.getSubstatusDisplayName).join(', ')})`;
  }

  addSubstatus(sub: RmaSubStatus): void {
    this.subStatuses.push(sub);
  }

  isError = (): boolean => this.mainStatus === REQUEST_STATUS.Error;
  isPending = (): boolean => this.mainStatus === REQUEST_STATUS.Pending;
  isOpen = (): boolean => this.mainStatus === REQUEST_STATUS.Open;
  isEmptySubstatus = (): boolean => this.subStatuses.length === 0;
  isPickupPending = (): boolean => includes(this.subStatuses, RMA_SUB_STATUSES.PICK_UP_PENDING);
  isChangePending = (): boolean => includes(this.subStatuses, RMA_SUB_STATUSES.CHANGE_PENDING);
  isCancellationPending = (): boolean => includes(this.subStatuses, RMA_SUB_STATUSES.CANCEL_PENDING);
  isPickupRequested = (): boolean => includes(this.subStatuses, RMA_SUB_STATUSES.PICK_UP_REQUESTED);
  isChangeRequested = (): boolean => includes(this.subStatuses, RMA_SUB_STATUSES.CHANGE_REQUESTED);
  isCancellationRequested = (): boolean => includes(this.subStatuses, RMA_SUB_STATUSES.CANCEL_REQUESTED);

  toString = (): string => RmaStatus.prepareHumanRedableRmaStatus(this.mainStatus, this.subStatuses);
}

export async function getRmaStatusAsync(rma?: RmaWithStatus): Promise<RmaStatus> {
  if (!rma?.Status || !rma.RequestId) throw new Error('Cannot resolve status for undefined RMA');
  const events = await DataAccess.sql.fetchDataFromLocalStorage<RmaEvent>(GET_REQUEST_EVENTS_BY_REQUEST_ID, [
    String(rma.RequestId),
  ]);
  return new RmaStatus(rma, events);
}

/** Decides whether a place takes requests for pick-ups. */
export interface PickupRules {
  readonly PlacePickup?: string | null;
  readonly PlaceGroup?: string | null;
}

/** Whether a place takes no requests for pick-ups. If its group is unknown, it takes them. */
export const isWithoutPickups = ({ PlacePickup, PlaceGroup }: PickupRules): boolean =>
  PlacePickup === 'N' && ['NONE', 'SCHEDULED', ''].includes(PlaceGroup ?? 'unknown');

/** What the user can ask for at present. */
export function getButtonsSettings(place: PickupRules, status: RmaStatus) {
  const isWaiting = status.isPickupPending() || status.isChangePending() || status.isCancellationPending();
  const isClosed =
    status.isError() || (status.isPending() && status.isEmptySubstatus()) || (status.isOpen() && isWaiting);
  const isPickupAsked = status.isPickupRequested() || status.isPickupPending();
  const isChangeAsked = status.isChangeRequested() || status.isChangePending();
  const isCancellationAsked = status.isCancellationRequested() || status.isCancellationPending();
  return {
    pickupButtonEnabled: !isClosed && !isPickupAsked && !isWithoutPickups(place),
    changeButtonEnabled: !isClosed && !isChangeAsked,
    cancelButtonEnabled: !isClosed && !isCancellationAsked,
  };
}
