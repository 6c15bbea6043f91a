import { files } from '../files';
import type { OpenFile, SaveFile } from './contract';

export const saveFile: SaveFile = async () => true;

export const openFile: OpenFile = async (path, mimeType) => {
  const content = await files.read(path);
  const address = URL.createObjectURL(new Blob([new Uint8Array(content)], { type: mimeType }));
  const link = document.createElement('a');
  link.href = address;
  // A PDF is there to be read, and every browser shows it.
  if (mimeType === 'application/pdf') link.target = '_blank';
  else link.download = path.split('/').pop() ?? '';
  link.click();
  // The browser only reads the address after the click has returned.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
};
