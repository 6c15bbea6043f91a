import type { LaunchChannel, LaunchExtras } from './contract';

export type { LaunchExtras } from './contract';

/**
 * A browser plays a phone. The pages that take the place of companion apps come from the same address as the app and
 * leave here what they ask for. An address alone asks for nothing, or any link could have the user's session.
 */
const REQUEST = 'companionAppRequest';
const EVENT = 'companionAppEvent';
const ANSWERS = 'companionAppAnswers';

interface Request {
  /** The app whose page it is, whatever it says of itself. */
  readonly caller: string;
  readonly properties: LaunchExtras;
}

function takeRequest(): Request | undefined {
  const text = localStorage.getItem(REQUEST);
  localStorage.removeItem(REQUEST);
  return text ? JSON.parse(text) : undefined;
}

const request = takeRequest();

export const launch: LaunchChannel = {
  properties: request?.properties ?? {},
  callingPackage: async () => request?.caller,
  onIntentExtras: (listener) => {
    const hear = ({ key, newValue }: StorageEvent) => {
      if (key === EVENT && newValue) listener(JSON.parse(newValue));
    };
    window.addEventListener('storage', hear);
    return () => window.removeEventListener('storage', hear);
  },
  RESULT_OK: -1,
  resolveActivity: async (result, extras) => {
    if (!request) throw new Error('No app waits for an answer');
    const answers = new BroadcastChannel(ANSWERS);
    answers.postMessage({ result, extras });
    answers.close();
    window.close();
  },
};
