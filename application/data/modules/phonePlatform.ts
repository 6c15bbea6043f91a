import { deviceInformation } from '../../../device/info';

/** The platform whose deployments count here. There are none for browsers: one plays an Android phone. */
export const phonePlatform = (): 'android' | 'ios' => (deviceInformation.platform === 'ios' ? 'ios' : 'android');
