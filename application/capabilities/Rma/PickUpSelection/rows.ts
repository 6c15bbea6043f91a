import { isWithoutPickups, type PickupRules } from '../core/RmaStatus';
import { type RmaSearchRow, STORED as STORED_RMA, type StoredRma, shownOn, statusOf } from '../MyRmas/rows';

export interface StoredPickUpRma extends StoredRma, PickupRules {
  /** "Y" if a technician waits at the site for the good part, and takes the faulty one along. */
  readonly WaitService: string | null;
}

/** The columns to read. */
export const STORED = [...STORED_RMA, 'PlacePickup', 'PlaceGroup', 'WaitService'] as const;

export interface RmaPickUpRow extends StoredPickUpRma, RmaSearchRow {
  readonly checked: boolean;
}

function canBePickedUp(rma: StoredPickUpRma): boolean {
  const status = statusOf(rma);
  const isWaiting = status.isPickupPending() || status.isChangePending() || status.isCancellationPending();
  const isOut = status.isError() || status.isPending() || isWaiting || status.isPickupRequested();
  return !isOut && !isWithoutPickups(rma) && rma.WaitService === 'N';
}

export function rowsOf(stored: readonly StoredPickUpRma[], now: number): readonly RmaPickUpRow[] {
  const shown = shownOn(now, true);
  return stored.filter(canBePickedUp).map((rma) => ({ ...shown(rma), checked: false }));
}
