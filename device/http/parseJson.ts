import { unreached } from './inTime';

const STRINGS = /"(?:[^"\\]|\\.)*"/gs;

/** Whether a text begins as JSON does, and something that it has opened is still open at its end. */
function breaksOff(text: string): boolean {
  const bare = text.replace(STRINGS, '');
  const count = (signs: RegExp) => bare.match(signs)?.length ?? 0;
  return /^\s*[[{"]/.test(text) && (bare.includes('"') || count(/[[{]/g) > count(/[\]}]/g));
}

/** Android takes an answer that breaks off for a whole one. Then the network was lost, and the service did no wrong. */
export function parseJson(text: string) {
  try {
    return JSON.parse(text);
  } catch (error) {
    throw breaksOff(text) ? unreached(error) : error;
  }
}
