import { files } from '../files';
import type { FormWithFile } from './contract';

export type { LocalFile } from './contract';

const OWN = 'file://';

const contentOf = async (uri: string): Promise<BlobPart> =>
  uri.startsWith(OWN) ? ((await files.read(uri.slice(OWN.length))) as BlobPart) : (await fetch(uri)).arrayBuffer();

export const formWithFile: FormWithFile = async (part, { uri, name, type }) => {
  const form = new FormData();
  form.append(part, new File([await contentOf(uri)], name, { type }));
  return form;
};
