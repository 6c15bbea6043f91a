export type Exclusively = <Result>(work: () => Promise<Result>) => Promise<Result>;

/** Work in the order of the calls, one after the other. What fails holds up nothing that follows. */
export function oneByOne(): Exclusively {
  let last: Promise<unknown> = Promise.resolve();
  return (work) => {
    const turn = last.then(work);
    last = turn.catch(() => {});
    return turn;
  };
}
