export const HW_REPL_HIST_RETURNS_ALL = 'All';
export const HW_REPL_HIST_RETURNS_GREATER = 'Greater';
export const HW_REPL_HIST_RETURNS_LESS = 'Less';
export const RETURNS_OPTIONS = [HW_REPL_HIST_RETURNS_ALL, HW_REPL_HIST_RETURNS_GREATER, HW_REPL_HIST_RETURNS_LESS];

/**
 * The condition on a site's number of returns. The service runs it as code, so only a number may get into it. If the
 * value is not a number there is no condition, and no search.
 */
export function returnsExpression(option: string, value: string): string | undefined {
  if (option === HW_REPL_HIST_RETURNS_ALL || value === '') return 'x => true';
  if (!/^\d+(\.\d+)?$/.test(value)) return undefined;
  return `x => x.TotalReturn ${option === HW_REPL_HIST_RETURNS_GREATER ? '>=' : '<='} ${value}`;
}
