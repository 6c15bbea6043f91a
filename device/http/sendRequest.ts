import { Platform } from 'react-native';
import { followRedirects } from './followRedirects';

/** iOS puts words of its own in place of the server's. Without them, callers look for the reason in the body. */
const withoutWordsOfIos = (answer: Response): Response =>
  Platform.OS === 'ios' ? Object.defineProperty(answer, 'statusText', { value: '' }) : answer;

export const sendRequest = async (url: string, init: RequestInit): Promise<Response> =>
  withoutWordsOfIos(await followRedirects(url, init));
