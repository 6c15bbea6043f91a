export type { LocalFile } from './contract';
export { formWithFile, readLocalFile } from './phoneForm';
