import type { LaunchChannel } from './contract';

export type { LaunchExtras } from './contract';

export const launch: LaunchChannel = {
  properties: {},
  callingPackage: async () => undefined,
  onIntentExtras: () => () => {},
  RESULT_OK: -1,
  resolveActivity: async () => {
    throw new Error('No app waits for an answer');
  },
};
