import { vi } from 'vitest';

function show(state: DocumentVisibilityState): void {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  document.dispatchEvent(new Event('visibilitychange'));
}

/** The user looks at another app. */
export const leaveApp = (): void => show('hidden');
export const returnToApp = (): void => show('visible');
