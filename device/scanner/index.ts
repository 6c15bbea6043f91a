import { Camera } from 'expo-camera';
import CodeCamera from './CodeCamera';
import type { Scanner } from './contract';

export type { ReadCode } from './contract';

const hasPermission = async () => (await Camera.getCameraPermissionsAsync()).granted;

export const scanner: Scanner = {
  requestPermission: async () => (await hasPermission()) || (await Camera.requestCameraPermissionsAsync()).granted,
  hasPermission,
  loadCamera: async () => ({ default: CodeCamera }),
};
