/** How far one press moves the columns. */
const STEP = 120;

/** Where a press moves the columns to: one step on, or to the end if less than a second step would remain. */
export const stepRight = (offset: number, limit: number): number =>
  offset + 2 * STEP <= limit ? offset + STEP : limit;
export const stepLeft = (offset: number): number => (offset - 2 * STEP >= 0 ? offset - STEP : 0);
