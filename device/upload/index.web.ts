import { files } from '../files';
import type { FormWithFile, ReadLocalFile } from './contract';

export type { LocalFile } from './contract';

const OWN = 'file://';

export const readLocalFile: ReadLocalFile = async ({ uri }) =>
  uri.startsWith(OWN)
    ? new Uint8Array(await files.read(uri.slice(OWN.length)))
    : new Uint8Array(await (await fetch(uri)).arrayBuffer());

export const formWithFile: FormWithFile = async (part, file) => {
  const { name, type } = file;
  const form = new FormData();
  form.append(part, new File([await readLocalFile(file)], name, { type }));
  return form;
};
