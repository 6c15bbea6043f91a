/** Keeps the screen on, and so the app in front. Answers a function that ends this. */
export type StayAwake = () => () => void;
