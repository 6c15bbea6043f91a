import { nextOperations } from './nextOperations';
import type { QueuedOperation } from './operations';

/** "a:1+2" is an operation "a" on the records 1 and 2; a "?" behind it makes it a draft. */
function queued(text: string): QueuedOperation {
  const [, _id = '', records = '', draft] = /^(\w+):?([^?]*)(\??)$/.exec(text) ?? [];
  return {
    _id,
    op_timestamp: 0,
    op_status: draft ? 'draft' : 'pending',
    op_records: records.split('+').filter(Boolean),
  };
}

test.each([
  { situation: 'nothing has failed', queue: 'a:1 b:1 c d:2', failed: '', next: 'a b c' },
  { situation: 'failed operations let others pass', queue: 'a:1 b:2 c:3 d:4', failed: 'a b', next: 'c d a' },
  { situation: 'the one that failed longest ago goes first', queue: 'a b c', failed: 'c a b', next: 'c a b' },
  { situation: 'no operation overtakes one on the same record', queue: 'a:1 b:1 c:2', failed: 'a', next: 'c a' },
  { situation: 'one that waits holds up all its records', queue: 'a:1 b:1+2 c:2 d:3', failed: 'a', next: 'd a' },
  { situation: 'a draft keeps its place', queue: 'a:1? b:1 c:2', failed: '', next: 'c' },
  { situation: 'operations without a record never wait', queue: 'a b c', failed: 'a', next: 'b c a' },
])('$situation: of $queue the next are $next', ({ queue, failed, next }) => {
  const ids = new Set(failed.split(' ').filter(Boolean));
  expect(nextOperations(queue.split(' ').map(queued), 3, ids).map(({ _id }) => _id)).toEqual(next.split(' '));
});
