export { lazyScreen } from '../../base/lazyScreen';
