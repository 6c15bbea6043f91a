import Bold from './TolvaneOndrea-Bold.ttf';
import Light from './TolvaneOndrea-Light.ttf';
import Regular from './TolvaneOndrea-Regular.ttf';
import VantorIconSet from './VantorIconSet.ttf';

// Show texts at once in another typeface. Icons have to wait for their font, since nobody could read them.
const face = (family: string, file: string, display: 'swap' | 'block') =>
  `@font-face { font-family: "${family}"; src: url("${file}"); font-display: ${display}; }`;

const style = document.createElement('style');
style.textContent = [
  face('TolvaneOndrea-Regular', Regular, 'swap'),
  face('TolvaneOndrea-Bold', Bold, 'swap'),
  face('TolvaneOndrea-Light', Light, 'swap'),
  face('VantorIconSet', VantorIconSet, 'block'),
].join('\n');
document.head.append(style);
