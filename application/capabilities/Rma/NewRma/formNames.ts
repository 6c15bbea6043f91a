import { newUuid } from '../../../../device/random';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import type { NewRmaState } from './slice';

/**
 * The names under which unfinished forms are kept begin like this for an RMA. Older versions kept only two RMAs, one
 * with lines and one without.
 */
export const RMA = 'rma';

/** Each RMA that the user begins has a name of its own, so that none replaces another one. */
export const nameNewRma = (): string => `${RMA} ${newUuid()}`;

const AGAIN = 'again ';

/** The corrections of a refused order are kept for that order alone. */
export const correctionsOf = (baseRequestId: string): string => `${AGAIN}${baseRequestId}`;

/**
 * A new line is kept for the next one of the same place, since the part belongs to the place's contract. In corrections
 * it is kept for these alone.
 */
export function lineFormOf({ inputs, keptAs }: Pick<NewRmaState, 'inputs' | 'keptAs'>, item?: RmaLine): string {
  const corrected = keptAs.startsWith(AGAIN) ? keptAs : '';
  return `line ${inputs.placeId.value} ${item?.Id ?? corrected}`;
}
