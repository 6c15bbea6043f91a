import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { StayAwake } from './contract';

let count = 0;

export const stayAwake: StayAwake = () => {
  count += 1;
  const name = `work ${count}`;
  // Nothing depends on it: what a dark screen interrupts is tried again.
  activateKeepAwakeAsync(name).catch(() => undefined);
  return () => void deactivateKeepAwake(name).catch(() => undefined);
};
