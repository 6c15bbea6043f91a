/** Phones have no wheel. */
export const wheelProps = (_onWheel: (factor: number, x: number, y: number) => void) => ({});
