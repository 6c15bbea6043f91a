import { lazy } from 'react';
import type { Scanner } from './contract';

export type { ReadCode } from './contract';

const hasCamera = async () => {
  // Pages from an insecure address have no devices at all.
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some(({ kind }) => kind === 'videoinput');
};

export const scanner: Scanner = {
  // The browser itself asks the user when the picture starts.
  requestPermission: hasCamera,
  CodeCamera: lazy(() => import('./BrowserCamera')),
};
