export { setOnConnectionChangeHandler } from './sessionConnection';
