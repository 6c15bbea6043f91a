import { pagesOnly } from './pagesOnly';

// The library's built files only work on phones.
const SOURCE = 'react-native-webview/src/WebViewShared';
const { createOnShouldStartLoadWithRequest }: typeof import('react-native-webview/lib/WebViewShared') = await import(
  SOURCE
);

test.each([
  ['https://example.com/next', 'in the view'],
  ['about:blank', 'in the view'],
  ['mailto:help@example.com', 'outside'],
  ['intent://pay#Intent;scheme=bank;end', 'nowhere'],
  ['bank://transfer?amount=100', 'nowhere'],
  ['file:///data/user/0/app/databases', 'nowhere'],
  ['data:text/html,<b>Sign in</b>', 'nowhere'],
])('a page that leads to %s opens it %s', async (url, place) => {
  const leave = vi.spyOn(window, 'open').mockReturnValue(null);
  const load = vi.fn();
  const { originWhitelist, onShouldStartLoadWithRequest } = pagesOnly;
  const follow = createOnShouldStartLoadWithRequest(load, originWhitelist, onShouldStartLoadWithRequest);
  follow({ nativeEvent: { url, lockIdentifier: 1 } } as Parameters<typeof follow>[0]);
  await new Promise((resolve) => setTimeout(resolve));
  expect(load).toHaveBeenCalledWith(place === 'in the view', url, 1);
  if (place === 'nowhere') expect(leave).not.toHaveBeenCalled();
});
