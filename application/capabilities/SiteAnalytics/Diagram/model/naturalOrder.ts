const runsOf = (key: string): readonly string[] => key.match(/\d+|\D+/g) ?? [];
const isNumber = (run: string) => /^\d/.test(run);

function compareRuns(a: string, b: string): number {
  if (isNumber(a) && isNumber(b)) return Number(a) - Number(b);
  if (a === b) return 0;
  return a < b ? -1 : 1;
}

/** Sorts ports as people count them: 2 before 10, and A2 before A10. */
export function compareNaturally(a: string, b: string): number {
  const others = runsOf(b);
  const runs = runsOf(a);
  for (const [index, run] of runs.entries()) {
    const other = others[index];
    if (other === undefined) return 1;
    const order = compareRuns(run, other);
    if (order) return order;
  }
  return runs.length - others.length;
}
