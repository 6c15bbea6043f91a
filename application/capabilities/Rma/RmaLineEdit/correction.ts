import type { Statement } from '../../../../device/sqlite';
import type { RmaLineDetailsData } from '../RmaLineDetails/details';

type Line<Names extends keyof RmaLineDetailsData> = Pick<RmaLineDetailsData, Names>;

/** The line shows that its change is not confirmed until the server has answered. */
export const correctLine = (
  { RequestId, RequestLine }: Line<'RequestId' | 'RequestLine'>,
  serialId: string,
  usable: string,
): Statement => ({
  sql: "UPDATE request_line SET user_def9 = ?, usable = ?, syncid = 'PENDING' WHERE request_id = ? AND request_line = ?",
  parameters: [serialId, usable, String(RequestId.value), RequestLine.value],
});

/** Takes a correction back. What the server has said of the line since then stands. */
export const restoreLine = ({
  CorrelationId,
  SerialId,
  Usable,
  UpdateStatus,
}: Line<'CorrelationId' | 'SerialId' | 'Usable' | 'UpdateStatus'>): Statement => ({
  sql: "UPDATE request_line SET user_def9 = ?, usable = ?, syncid = ? WHERE user_def22 = ? AND syncid = 'PENDING'",
  parameters: [SerialId.value, Usable, UpdateStatus.value, CorrelationId.value],
});
