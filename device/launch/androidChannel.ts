import { Linking } from 'react-native';
import { askScreen } from '../activities/ownScreens';
import type { LaunchChannel, LaunchRequest } from './contract';

/** When another app asks for something, the phone opens this app by this link. A forged link finds no waiting app. */
const isCall = (url: string | null) => /^[\w.]+:\/\/companion$/.test(url ?? '');

async function readRequest(): Promise<LaunchRequest | undefined> {
  const answer = await askScreen('Channel');
  if (!answer) return undefined;
  const { caller, ...extras } = answer;
  return { ...(typeof caller === 'string' && { caller }), extras };
}

let last: Promise<LaunchRequest | undefined> | undefined;
const listeners = new Set<(request: LaunchRequest) => void>();

/** Reads the request, which takes the app off the screen for a moment: so only after this link, and once. */
async function takeCall(url: string | null): Promise<void> {
  if (!isCall(url)) return;
  last = readRequest();
  const request = await last;
  if (request) for (const listener of listeners) listener(request);
}

let first: Promise<string | null> | undefined;

/** The link that started the app. Ask early: a sign-in in the browser comes back by another one, which replaces it. */
const firstLink = () => {
  first ??= Linking.getInitialURL();
  return first;
};

const startedBy = async () => (isCall(await firstLink()) ? readRequest() : undefined);

let isListening = false;

export const androidChannel: LaunchChannel = {
  waiting: async () => {
    last ??= startedBy();
    const request = await last;
    return request?.caller ? request : undefined;
  },
  onIntentExtras: (listener) => {
    void firstLink();
    if (!isListening) Linking.addEventListener('url', ({ url }) => void takeCall(url).catch(() => undefined));
    isListening = true;
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  answer: async (caller, extras) => {
    // Another app may have asked since. It still waits.
    if ((await last)?.caller === caller) last = Promise.resolve(undefined);
    if (!(await askScreen('Channel', { data: `package:${caller}`, extras })))
      throw new Error('The app that asked has gone');
  },
};
