export { FontAwesomeIcon, type FontAwesomeName } from './FontAwesomeIcon';
export { glyphLabel } from './glyphLabel';
export { ThemedIcon } from './ThemedIcon';
export { VantorIcon, type VantorIconProps } from './VantorIcon';
