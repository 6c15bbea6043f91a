import { deviceInformation } from '../../../device/info';

/** The platform whose deployments this phone takes. A browser has none of its own and passes for an Android phone. */
export const phonePlatform = (): 'android' | 'ios' => (deviceInformation.platform === 'ios' ? 'ios' : 'android');
