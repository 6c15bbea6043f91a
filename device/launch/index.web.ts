import type { LaunchChannel, LaunchRequest } from './contract';

export type { LaunchExtras, LaunchRequest } from './contract';

/**
 * A browser plays a phone. Pages from the app's own address take the place of companion apps, and store here what they
 * ask for. The address of a page alone asks for nothing, or any link could get the user's session.
 */
const REQUEST = 'companionAppRequest';
const EVENT = 'companionAppEvent';
const ANSWERS = 'companionAppAnswers';

function takeRequest(): LaunchRequest | undefined {
  const text = localStorage.getItem(REQUEST);
  localStorage.removeItem(REQUEST);
  return text ? JSON.parse(text) : undefined;
}

let request = takeRequest();

export const launch: LaunchChannel = {
  waiting: async () => request,
  onIntentExtras: (listener) => {
    const hear = ({ key, newValue }: StorageEvent) => {
      if (key === EVENT && newValue) listener({ extras: JSON.parse(newValue) });
    };
    window.addEventListener('storage', hear);
    return () => window.removeEventListener('storage', hear);
  },
  answer: async (caller, extras) => {
    if (request?.caller !== caller) throw new Error('The app that asked has gone');
    request = undefined;
    const answers = new BroadcastChannel(ANSWERS);
    answers.postMessage({ extras });
    answers.close();
    window.close();
  },
};
