import type { SqliteFile } from '../sqlite';

interface OrderedRma {
  readonly request_id: string;
  readonly place_id: string;
  readonly takesPickUps: 0 | 1;
  readonly hasPickUp: 0 | 1;
  readonly isShipped: 0 | 1;
  /** The types of events that the maker has not handled yet, separated by spaces. */
  readonly events: string;
}

const ORDERED = `
  SELECT request_id, place_id, req_status, request.user_def7,
    send_mailers = 'Y' OR place_group NOT IN ('NONE', 'SCHEDULED', '') AS takesPickUps,
    EXISTS (SELECT 1 FROM tolva_rma_pickup AS pickup WHERE pickup.request_id = request.request_id) AS hasPickUp,
    EXISTS (SELECT 1 FROM request_line AS line WHERE line.request_id = request.request_id AND qty_shipped > 0)
      AS isShipped,
    (SELECT coalesce(group_concat(event_type, ' '), '') FROM request_event AS event
      WHERE event.request_id = request.request_id) AS events
  FROM request JOIN place USING (place_id) JOIN person_place USING (place_id)
  WHERE request_id = ? AND person_id = ?`;

/** Finds an RMA that its user can still change, or says why they cannot. */
export async function findOrderedRma(
  master: SqliteFile,
  personId: string,
  id: string,
): Promise<OrderedRma | { readonly refusal: string }> {
  const [rma] = await master.all<OrderedRma & { readonly req_status: string; readonly user_def7: string | null }>(
    ORDERED,
    [id, personId],
  );
  if (!rma) return { refusal: `There is no RMA ${id}` };
  if (['PENDING', 'DELETED'].includes(rma.req_status)) return { refusal: `RMA ${id} is not open` };
  if (rma.user_def7 && rma.user_def7 !== 'A') return { refusal: `RMA ${id} is still under review` };
  return rma;
}

/** Events and pick-ups share one series of numbers. Phones give theirs a negative number until the server has them. */
export async function nextSequence(master: SqliteFile): Promise<number> {
  const [last] = await master.all<{ sequence: number | null }>(
    `SELECT max(sequence) AS sequence FROM
      (SELECT sequence FROM request_event UNION ALL SELECT sequence FROM tolva_rma_pickup)`,
  );
  return Math.max(last?.sequence ?? 0, 0) + 1;
}
