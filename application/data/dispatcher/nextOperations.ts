import { OP_STATUS, type QueuedOperation } from './operations';

/** The records of operations that wait. A later operation on one of them waits too, and holds up its other records. */
export function waitingRecords() {
  const held = new Set<string>();
  return {
    isHeld: ({ op_records = [] }: QueuedOperation): boolean => op_records.some((record) => held.has(record)),
    hold: ({ op_records = [] }: QueuedOperation): void => {
      for (const record of op_records) held.add(record);
    },
  };
}

/**
 * Chooses the operations that go out next. The queue comes oldest first and with its drafts, which keep their place.
 * Those that have failed go last, longest ago first: one that never gets through must not keep the rest waiting.
 */
export function nextOperations(
  queue: readonly QueuedOperation[],
  limit: number,
  failed: ReadonlySet<string>,
): QueuedOperation[] {
  const { isHeld, hold } = waitingRecords();
  const fresh: QueuedOperation[] = [];
  const again = new Map<string, QueuedOperation>();
  for (const operation of queue) {
    const isFree = operation.op_status !== OP_STATUS.DRAFT && !isHeld(operation);
    if (isFree && !failed.has(operation._id)) {
      fresh.push(operation);
      continue;
    }
    if (isFree) again.set(operation._id, operation);
    hold(operation);
  }
  return [...fresh, ...[...failed].flatMap((id) => again.get(id) ?? [])].slice(0, limit);
}
