export type { LocalFile } from './contract';
export { formWithFile } from './phoneForm';
