import { Camera } from 'expo-camera';
import CodeCamera from './CodeCamera';
import type { Scanner } from './contract';

export type { ReadCode } from './contract';

export const scanner: Scanner = {
  requestPermission: async () =>
    (await Camera.getCameraPermissionsAsync()).granted || (await Camera.requestCameraPermissionsAsync()).granted,
  loadCamera: async () => ({ default: CodeCamera }),
};
