import { files } from '../files';
import type { FormWithFile, ReadLocalFile } from './contract';

export const readLocalFile: ReadLocalFile = ({ uri }) => files.read(decodeURI(uri.replace('file://', '')));

export const formWithFile: FormWithFile = async (part, file) => {
  const { name, type } = file;
  const content = await readLocalFile(file);
  const form = new FormData();
  // The toolkit's `fetch` refuses parts that only have a `uri`, but takes everything that can give its bytes.
  form.append(part, { name, type, bytes: async () => content } as unknown as Blob);
  return form;
};
