import type { FooterStyles } from '../styles';

type Styles = Pick<FooterStyles, 'footerIOS' | 'footerAndroid'>;

const getCalculatedHeightFooterIOS = ({ footerIOS }: Styles, height: number) => ({ ...footerIOS, height });
const getSimpleFooterIOS = ({ footerIOS }: Styles) => ({ ...footerIOS });
const getCalculatedHeightFooterAndroid = ({ footerAndroid }: Styles, height: number) => ({ ...footerAndroid, height });
const getSimpleFooterAndroid = ({ footerAndroid }: Styles) => ({ ...footerAndroid });

/** The frame of a footer. Its height comes from its rows of buttons, or from its content when it has none. */
export const FooterHeightCalculator = {
  getCalculatedHeightFooterIOS,
  getSimpleFooterIOS,
  getCalculatedHeightFooterAndroid,
  getSimpleFooterAndroid,
  getCustomFooterIOS: (styles: Styles, height: number) =>
    height > 0 ? getCalculatedHeightFooterIOS(styles, height) : getSimpleFooterIOS(styles),
  getCustomFooterAndroid: (styles: Styles, height: number) =>
    height > 0 ? getCalculatedHeightFooterAndroid(styles, height) : getSimpleFooterAndroid(styles),
};
