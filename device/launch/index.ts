import { Platform } from 'react-native';
import { androidChannel } from './androidChannel';
import type { LaunchChannel } from './contract';

export type { LaunchExtras, LaunchRequest } from './contract';

const nobody: LaunchChannel = {
  waiting: async () => undefined,
  onIntentExtras: () => () => {},
  answer: async () => {
    throw new Error('No app waits for an answer');
  },
};

export const launch: LaunchChannel = Platform.OS === 'android' ? androidChannel : nobody;
