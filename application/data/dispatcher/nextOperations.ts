import { OP_STATUS, type QueuedOperation } from './operations';

/** The records that still wait for an earlier operation. What comes after it waits as well, with all it is about. */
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
 * Who goes out next of the queue, given oldest first and with its drafts, which keep their place. What has failed goes
 * behind all others, longest ago first: an operation that never gets through must not keep the rest waiting.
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
