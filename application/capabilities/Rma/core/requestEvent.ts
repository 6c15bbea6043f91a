import type { Statement } from '../../../../device/sqlite';
import { insertRow } from './insertRow';
import type { REQUEST_EVENTS_TYPES } from './rmaConstants';
import { stampsOf } from './stamps';

interface RequestEvent {
  /** Negative until the server has accepted the event. */
  readonly sequence: number;
  readonly requestId: string;
  readonly type: (typeof REQUEST_EVENTS_TYPES)[keyof typeof REQUEST_EVENTS_TYPES];
  readonly correlationId: string;
  readonly personId: unknown;
  readonly now: string;
}

/** Notes on the phone what was asked for an RMA. */
export function insertRequestEvent({
  sequence,
  requestId,
  type,
  correlationId,
  personId,
  now,
}: RequestEvent): Statement {
  return insertRow('request_event', {
    sequence,
    request_id: String(requestId),
    event_type: type.NAME,
    event_dttm: now,
    description: type.DESC,
    // Marks the events that phones make.
    user_def1: 'QTRVMOSL',
    ...stampsOf({ personId, now }),
    user_def22: correlationId,
  });
}
