import { nativeFile } from '../files/nativeFile';
import type { FormWithFile } from './contract';

export const formWithFile: FormWithFile = async (part, { uri, name, type }) => {
  const content = await nativeFile(decodeURI(uri.replace('file://', ''))).bytes();
  const form = new FormData();
  // The toolkit's `fetch` refuses parts that only name their `uri`. It takes whatever can give its bytes.
  form.append(part, { name, type, bytes: async () => content } as unknown as Blob);
  return form;
};
