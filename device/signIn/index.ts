import type { Authorize } from './contract';
import { forgetProof, keepProof, missedAnswer } from './openPage';

export { type AuthorizationState, WINDOW_BLOCKED } from './contract';

export const authorize: Authorize = async (request) => {
  const [{ endCodeFlow, runCodeFlow }, { openAuthSessionAsync }] = await Promise.all([
    import('./codeFlow'),
    import('expo-web-browser'),
  ]);
  const missed = await missedAnswer();
  // If it is too old, or not meant for this sign-in, the provider is asked anew.
  const state = missed && (await endCodeFlow(request, missed.address, missed.proof).catch(() => undefined));
  if (state) return state;
  return runCodeFlow(request, async (url, proof) => {
    await keepProof(proof);
    // On Android, a browser window with a task of its own stays open, and shows its old page at the next sign-in.
    const result = await openAuthSessionAsync(url, request.redirectUrl, { createTask: false }).finally(forgetProof);
    return result.type === 'success' ? result.url : undefined;
  });
};
