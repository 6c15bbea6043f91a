import type { LaunchChannel, LaunchRequest } from './contract';

export type { LaunchExtras, LaunchRequest } from './contract';

/**
 * A browser plays a phone. The pages that take the place of companion apps come from the same address as the app and
 * leave here what they ask for. An address alone asks for nothing, or any link could have the user's session.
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
