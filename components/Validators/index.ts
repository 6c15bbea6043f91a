import * as Validators from './Validators';

export * from './Validators';
export { Validators };
