import type { SqlParameter } from '../../../../device/sqlite';
import type { Labelled } from './labelled';

/** Only lines that a phone has made have a correlation id. The others are known by their numbers. */
export type LineIdentity = Readonly<Record<'CorrelationId' | 'RequestId' | 'RequestLine', Labelled>>;

/** A text that no other line has. */
export const lineKey = ({ CorrelationId, RequestId, RequestLine }: LineIdentity): string =>
  String(CorrelationId.value || `${RequestId.value} ${RequestLine.value}`);

/** The condition that finds the line in the table `line`. A row id would not: the server replaces its rows. */
export const isLine = ({ CorrelationId, RequestId, RequestLine }: LineIdentity) =>
  CorrelationId.value
    ? { where: 'line.user_def22 = ?', parameters: [String(CorrelationId.value)] as SqlParameter[] }
    : {
        where: 'line.request_id = ? AND line.request_line = ?',
        parameters: [String(RequestId.value), RequestLine.value] as SqlParameter[],
      };
