import readerBinary from 'zxing-wasm/reader/zxing_reader.wasm';
import type { Scanner } from './contract';

export type { ReadCode } from './contract';

/** For browsers that cannot read codes themselves. Left alone, this reader would fetch its binary from a stranger. */
async function prepareReader(): Promise<void> {
  if ('BarcodeDetector' in globalThis) return;
  const { prepareZXingModule } = await import('barcode-detector');
  prepareZXingModule({ overrides: { locateFile: () => String(readerBinary) } });
}

export const scanner: Scanner = {
  // The browser itself asks the user when the picture starts. Pages from an insecure address have no devices at all.
  requestPermission: async () => {
    const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
    return devices.some(({ kind }) => kind === 'videoinput');
  },
  loadCamera: async () => {
    await prepareReader();
    return import('./CodeCamera');
  },
};
