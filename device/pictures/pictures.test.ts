import { choosePicture } from '.';

const library = vi.hoisted(() => ({ launchImageLibraryAsync: vi.fn() }));
vi.mock('expo-image-picker', () => library);

test('a chosen picture has a name and a type, also where the library gives none', async () => {
  const uri = 'file:///cache/4711.jpeg';
  library.launchImageLibraryAsync
    .mockResolvedValueOnce({ assets: [{ uri, fileName: 'Broken fan.png', mimeType: 'image/png' }] })
    .mockResolvedValueOnce({ assets: [{ uri, fileName: null }] })
    .mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await choosePicture()).toEqual({ uri, name: 'Broken fan.png', type: 'image/png' });
  expect(await choosePicture()).toEqual({ uri, name: '4711.jpeg', type: 'image/jpeg' });
  expect(await choosePicture()).toBeUndefined();
});
