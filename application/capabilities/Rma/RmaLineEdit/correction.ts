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

/** The same for a new database. Where the server has taken it over already, it may not tell the phone again. */
export function correctLineAgain(...correction: Parameters<typeof correctLine>): Statement {
  const { sql, parameters = [] } = correctLine(...correction);
  const [, serialId, usable] = correction;
  return {
    sql: `${sql} AND (COALESCE(user_def9, '') <> ? OR COALESCE(usable, '') <> ?)`,
    parameters: [...parameters, serialId, usable],
  };
}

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
