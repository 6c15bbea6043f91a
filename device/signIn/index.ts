import type { Authorize } from './contract';

export type { AuthorizationState } from './contract';

export const authorize: Authorize = async (request) => {
  const [{ runCodeFlow }, { openAuthSessionAsync }] = await Promise.all([
    import('./codeFlow'),
    import('expo-web-browser'),
  ]);
  return runCodeFlow(request, async (url) => {
    const result = await openAuthSessionAsync(url, request.redirectUrl);
    return result.type === 'success' ? result.url : undefined;
  });
};
