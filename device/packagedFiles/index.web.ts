import { httpFetch } from '../http';
import type { ReadPackagedFile } from './contract';

export const readPackagedFile: ReadPackagedFile = async (file) => {
  const answer = await httpFetch(String(file));
  if (!answer.ok) throw new Error(`The packaged file is missing: ${answer.status}`);
  return new Uint8Array(await answer.arrayBuffer());
};
