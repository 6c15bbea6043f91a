export type { Connection } from './contract';
export { followNetwork } from './netInfo';
