import BackgroundTimer from '@boterop/react-native-background-timer';
import { remembered } from './remembered';

export const backgroundTimers = remembered({
  setInterval: (callback, milliseconds) => BackgroundTimer.setInterval(callback, milliseconds),
  setTimeout: (callback, milliseconds) => BackgroundTimer.setTimeout(callback, milliseconds),
  clear: (id) => BackgroundTimer.clearTimeout(id),
});
