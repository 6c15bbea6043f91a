import { openLink } from '.';

test.each([
  ['https://example.com', true],
  ['HTTP://example.com', true],
  ['market://details?id=com.example', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)//https:', false],
  ['intent://scan#Intent;end', false],
  ['file:///data/user/0', false],
  ['example.com', false],
])('the address "%s" is opened: %s', async (url, isOpened) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const opening = openLink(url);
  if (isOpened) await opening;
  else await expect(opening).rejects.toThrow('no address of this kind');
  expect(open).toHaveBeenCalledTimes(isOpened ? 1 : 0);
});
