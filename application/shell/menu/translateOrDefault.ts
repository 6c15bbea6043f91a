import { t } from '../../../base/texts';

export function translateOrDefault(key: string, fallback: unknown = 'No name'): string {
  const text = t(key);
  return text.includes(key) ? String(fallback) : text;
}
