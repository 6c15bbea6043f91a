/** Makes the phone vibrate once. How long, the platform may decide itself. */
export type Vibrate = (milliseconds: number) => void;
