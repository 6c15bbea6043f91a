import type { StayAwake } from './contract';

/** A page keeps its network when the screen goes dark. */
export const stayAwake: StayAwake = () => () => {};
