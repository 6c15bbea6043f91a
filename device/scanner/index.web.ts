import readerBinary from 'zxing-wasm/reader/zxing_reader.wasm';
import type { Scanner } from './contract';

export type { ReadCode } from './contract';

/** Prepares a reader for browsers that cannot read codes. By itself it would fetch its binary from a foreign server. */
async function prepareReader(): Promise<void> {
  if ('BarcodeDetector' in globalThis) return;
  const { prepareZXingModule } = await import('barcode-detector');
  prepareZXingModule({ overrides: { locateFile: () => String(readerBinary) } });
}

export const scanner: Scanner = {
  // The browser itself asks the user when the picture starts. It shows no devices to pages from an insecure address.
  requestPermission: async () => {
    const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
    return devices.some(({ kind }) => kind === 'videoinput');
  },
  hasPermission: async () => (await navigator.permissions.query({ name: 'camera' })).state === 'granted',
  loadCamera: async () => {
    await prepareReader();
    return import('./CodeCamera');
  },
};
