/** The kinds of events that an RMA can have, as the server's tables name them. */
export const REQUEST_EVENTS_TYPES = {
  CHANGE: { NAME: 'WCHANGE', DESC: 'Warning Change' },
  CANCEL: { NAME: 'WCANCEL', DESC: 'Warning Cancel' },
  PICK_UP: { NAME: 'WPICKUP', DESC: 'Waiting Pickup' },
  /** A pick-up that was asked for on this phone. The server confirms it with an event of the kind above. */
  PICK_UP_LOCAL: { NAME: 'WPICKUP_LOCAL', DESC: 'Waiting Pickup' },
} as const;

export const RETURN_REASON_TYPES = { SPO: 'SPO' } as const;

/** The stored status of an RMA. Only "ERROR" is never stored: an RMA with an error message reads so. */
export const REQUEST_STATUS = {
  Open: 'OPEN',
  Pending: 'PENDING',
  PickUpPending: 'PICK-UP PENDING',
  CancelPending: 'CANCEL PENDING',
  ChangePending: 'CHANGE PENDING',
  Deleted: 'DELETED',
  Error: 'ERROR',
} as const;

export interface RmaSubStatus {
  readonly NAME: string;
  readonly DESC: string;
  /** Whether the user reads both this and the main status, or only this. */
  readonly isMainStatusVisible: boolean;
}

const subStatus = (NAME: string, DESC: string, isMainStatusVisible: boolean): RmaSubStatus => ({
  NAME,
  DESC,
  isMainStatusVisible,
});

export const RMA_SUB_STATUSES = {
  CHANGE_PENDING: subStatus('CHANGE_PENDING', 'Change pending', false),
  CANCEL_PENDING: subStatus('CANCEL_PENDING', 'Cancellation pending', false),
  PICK_UP_PENDING: subStatus('PICK_UP_PENDING', 'Pickup pending', false),
  CHANGE_REQUESTED: subStatus('CHANGE_REQUESTED', 'Change requested', true),
  CANCEL_REQUESTED: subStatus('CANCEL_REQUESTED', 'Cancellation requested', true),
  PICK_UP_REQUESTED: subStatus('PICK_UP_REQUESTED', 'Pickup requested', true),
} as const;

/** All lines of an RMA together may have so many parts. */
export const MAX_PART_QUANTITY_IN_SINGLE_REQUEST = 100;

/** The category of the RMA screens in the usage statistics. */
export const RMA_EVENT_CATEGORY = 'RMA';
