import type { LaunchChannel } from './contract';

export type { LaunchExtras } from './contract';

/** The same in a browser: its address is no launch property, or any link could ask for the user's session. */
export const launch: LaunchChannel = {
  properties: {},
  callingPackage: async () => undefined,
  onIntentExtras: () => () => {},
  RESULT_OK: -1,
  resolveActivity: async () => {
    throw new Error('No app waits for an answer');
  },
};
