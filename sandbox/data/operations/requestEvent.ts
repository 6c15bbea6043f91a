import { replace } from '../changes';
import { type Operation, record, stampsOf, text } from './operation';
import { findOrderedRma, nextSequence } from './orderedRma';

interface Kind {
  readonly name: string;
  readonly event_type: string;
  readonly description: string;
  /** What was asked for, as the end of a sentence. */
  readonly asked: string;
  readonly isTooLateOnceShipped: boolean;
}

/** Takes over the event that the phone has made. Then the maker has to handle it. */
const ask = ({ name, event_type, description, asked, isTooLateOnceShipped }: Kind): Operation => ({
  name,
  decide: async (frame, master, personId) => {
    const content = record(frame.content);
    const correlationId = text(content.correlationId);
    if (!correlationId) return { refusal: 'The request is incomplete' };
    const rma = await findOrderedRma(master, personId, text(content.requestId));
    if ('refusal' in rma) return rma;
    const { request_id, events, isShipped } = rma;
    if (events.split(' ').includes(event_type))
      return { refusal: `${asked} of RMA ${request_id} is already requested` };
    if (isShipped && isTooLateOnceShipped) return { refusal: `RMA ${request_id} is already on its way` };

    const stamps = stampsOf(frame, personId);
    const event = {
      sequence: await nextSequence(master),
      request_id,
      event_type,
      event_dttm: stamps.created_dttm,
      description,
      user_def1: null,
      ...stamps,
    };
    return { changes: replace('request_event', { user_def22: correlationId }, event) };
  },
});

export const requestChange = ask({
  name: 'request a change',
  event_type: 'WCHANGE',
  description: 'Warning Change',
  asked: 'A change',
  isTooLateOnceShipped: false,
});

export const requestCancellation = ask({
  name: 'request a cancellation',
  event_type: 'WCANCEL',
  description: 'Warning Cancel',
  asked: 'The cancellation',
  isTooLateOnceShipped: true,
});
