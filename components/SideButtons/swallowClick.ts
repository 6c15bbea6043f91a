/** Phones send no press after a swipe. */
export const swallowClick = (): void => {};
