/** Makes the phone vibrate once, for so many milliseconds where the platform lets the app choose. */
export type Vibrate = (milliseconds: number) => void;
