import { newUuid } from '../../../../device/random';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import type { NewRmaState } from './slice';

/**
 * The names under which unfinished forms are kept begin with this word for a new RMA. Older versions kept only two, one
 * with lines and one without.
 */
export const RMA = 'rma';

/** For the corrections of a refused order they begin with these words. Older versions kept only the last ones. */
export const correctionsOf = (baseRequestId: string): string => `again ${baseRequestId}`;

/** Each RMA that the user begins, and each correction, has a name of its own, so that none replaces another one. */
export const nameAnother = (beginning: string): string => `${beginning} ${newUuid()}`;

/**
 * A new line is kept for the next one of the same place, since the part belongs to the place's contract. If a refused
 * order is corrected, it is kept for that order alone.
 */
export function lineFormOf({ inputs, keptAs }: Pick<NewRmaState, 'inputs' | 'keptAs'>, item?: RmaLine): string {
  const [corrected = ''] = /^again \S+/.exec(keptAs) ?? [];
  return `line ${inputs.placeId.value} ${item?.Id ?? corrected}`;
}
