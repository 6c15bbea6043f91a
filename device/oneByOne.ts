export type Exclusively = <Result>(work: () => Promise<Result>) => Promise<Result>;

/** Does work in the order of the calls, one after the other. A failure does not hold up the next. */
export function oneByOne(): Exclusively {
  let last: Promise<unknown> = Promise.resolve();
  return (work) => {
    const turn = last.then(work);
    last = turn.catch(() => {});
    return turn;
  };
}
