import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';
import { files } from '../files';
import { formWithFile } from '.';
import { formWithFile as formOnAPhone } from './phoneForm';

const content = new TextEncoder().encode('08:00 started\n');

beforeEach(() => files.write('/logs/own log.txt', content));

const log = { uri: 'file:///logs/own log.txt', name: 'log.txt', type: 'text/plain' };

test('in a browser a form takes files of the app and pictures that were just chosen', async () => {
  vi.stubGlobal('fetch', async (uri: string) => new Response(uri));
  const forms = [await formWithFile('file', log), await formWithFile('file', { ...log, uri: 'blob:picture' })];
  const parts = forms.map((form) => form.get('file') as File);
  expect(parts.map(({ name, type }) => [name, type])).toEqual(Array(2).fill(['log.txt', 'text/plain']));
  expect(parts.map(({ size }) => size)).toEqual([content.length, 'blob:picture'.length]);
  vi.unstubAllGlobals();
});

test('on a phone the form is one that its requests can send', async () => {
  // A phone's form keeps its parts as they are given.
  class PhoneForm {
    readonly parts: (readonly [string, unknown])[] = [];
    append = (name: string, value: unknown) => void this.parts.push([name, value]);
    entries = () => this.parts;
  }
  vi.stubGlobal('FormData', PhoneForm);
  const { body } = await convertFormDataAsync(await formOnAPhone('file', log), 'edge');
  expect(new TextDecoder().decode(body).split('\r\n')).toEqual([
    '--edge',
    'content-disposition: form-data; name="file"; filename="log.txt"',
    'content-type: text/plain',
    '',
    '08:00 started\n',
    '--edge--',
    '',
  ]);
  vi.unstubAllGlobals();
});
