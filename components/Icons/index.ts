export { FontAwesomeIcon, type FontAwesomeName } from './FontAwesomeIcon';
export { ThemedIcon } from './ThemedIcon';
export { VantorIcon, type VantorIconProps } from './VantorIcon';
