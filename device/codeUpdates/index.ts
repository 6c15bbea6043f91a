export { type CodePackage, CodeUpdateFailure, type CodeUpdates, type Offer } from './contract';
export { codeUpdates } from './expoUpdates';
