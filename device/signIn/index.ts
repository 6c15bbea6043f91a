import type { Authorize } from './contract';

export type { AuthorizationState } from './contract';

export const authorize: Authorize = async (request) => {
  const [{ runCodeFlow }, { openAuthSessionAsync }] = await Promise.all([
    import('./codeFlow'),
    import('expo-web-browser'),
  ]);
  return runCodeFlow(request, async (url) => {
    // On Android, a browser window with a task of its own stays open, and shows its old page at the next sign-in.
    const result = await openAuthSessionAsync(url, request.redirectUrl, { createTask: false });
    return result.type === 'success' ? result.url : undefined;
  });
};
