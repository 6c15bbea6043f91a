import { t } from '../../../base/texts';

/** The text of a key, or the fallback where there is none. */
export function translateOrDefault(key: string, fallback: unknown = 'No name'): string {
  const text = t(key);
  return text.includes(key) ? String(fallback) : text;
}
