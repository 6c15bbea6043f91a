import { deviceInformation } from '../../device/info';
import { chooseConfiguration } from './sets';

export type { Configuration } from './sets';

/** The settings of the environment that this build was made for. They never change while the app runs. */
export const config = chooseConfiguration(deviceInformation.bundleId);
