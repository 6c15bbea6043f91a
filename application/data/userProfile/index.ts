import * as devices from './devices';
import * as preferences from './preferences';

export * from './devices';
export * from './preferences';
export type * from './records';

/** What the server knows of a user, of the user's phones and of choices that follow the user from phone to phone. */
export const UserProfileService = { ...devices, ...preferences };
