import { loadAsync } from 'expo-font';
import { Logger } from '../../base/log/Logger';
import { Fonts } from '../theme/Fonts';
import Bold from './TolvaneOndrea-Bold.ttf';
import Light from './TolvaneOndrea-Light.ttf';
import Regular from './TolvaneOndrea-Regular.ttf';
import VantorIconSet from './VantorIconSet.ttf';

const logger = new Logger('Fonts');

/** To be awaited before the first drawing, so that no icon shows as an empty box. It never fails. */
export const loadFonts = (): Promise<void> =>
  loadAsync({
    [Fonts.Ondrea]: Regular,
    [Fonts.OndreaBold]: Bold,
    [Fonts.OndreaLight]: Light,
    VantorIconSet,
  }).catch((error) => logger.warn(error));
