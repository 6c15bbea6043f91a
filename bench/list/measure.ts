import { frame, painted } from '../painted';

const find = (id: string) => document.querySelector<HTMLInputElement>(`[data-testid="${id}"]`);

/** The time from `since` until the painted rows all contain the text. */
async function untilPainted(text: string, since: number): Promise<number> {
  const isShown = () => {
    const rows = find('list')?.textContent.match(/TU8\d+/g) ?? [];
    return rows.length > 0 && rows.every((row) => row.includes(text));
  };
  while (!isShown()) await frame();
  await painted();
  return performance.now() - since;
}

export const bench = {
  open(): Promise<number> {
    const start = performance.now();
    find('open')?.click();
    return untilPainted('', start);
  },

  filter(text: string): Promise<number> {
    const start = performance.now();
    const field = find('query');
    // React only notices a value that is set by the browser's own setter.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
    field?.dispatchEvent(new Event('input', { bubbles: true }));
    return untilPainted(text, start);
  },

  async scrollThrough(): Promise<void> {
    const STEPS = 300;
    const list = find('list');
    for (let step = 1; list && step <= STEPS; step += 1) {
      list.scrollTop = (list.scrollHeight * step) / STEPS;
      await frame();
    }
  },
};
