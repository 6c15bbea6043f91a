import { BackHandler } from 'react-native';
import type { AppProcess } from './contract';

let installed: { remove(): void } | undefined;

export const appProcess: AppProcess = {
  exit: () => BackHandler.exitApp(),
  endsOnExit: false,
  setBackKeyHandler: (handler) => {
    installed?.remove();
    // The newest listener hears of a press first. Its `true` keeps the press from the older ones.
    installed = BackHandler.addEventListener('hardwareBackPress', () => {
      handler();
      return true;
    });
  },
};
