import { Vibration } from 'react-native';
import type { Vibrate } from './contract';

export const vibrate: Vibrate = (milliseconds) => Vibration.vibrate(milliseconds);
