import { deviceInformation } from '../../device/info';
import type { Locale, TextTree } from '../capabilities/model';

const DEFAULT_LANGUAGE = 'en';

const injected: { readonly locale: Locale; readonly isDefault: boolean }[] = [];
let language = DEFAULT_LANGUAGE;
let tables: Readonly<Record<string, TextTree>> = {};

function merge(tree: TextTree, more: TextTree): TextTree {
  const merged: Record<string, string | TextTree> = { ...tree };
  for (const [name, value] of Object.entries(more)) {
    const known = merged[name];
    merged[name] = typeof known === 'object' && typeof value === 'object' ? merge(known, value) : value;
  }
  return merged;
}

const merged = (chosen: (typeof injected)[number][]) =>
  chosen.reduce<TextTree>((tree, { locale }) => merge(tree, locale.translations), {});

export function injectLocale(locale: Locale, isDefault = false): void {
  injected.push({ locale, isDefault });
}

export const getLanguages = (): string[] => [...new Set(injected.map(({ locale }) => locale.lang))];

export const getTranslations = (lang: string): TextTree =>
  merged(injected.filter(({ locale }) => locale.lang === lang));

/** The app's own texts by language, without those that the shared list adds. */
export const getDefaultTranslations = (): Record<string, TextTree> => {
  const own = injected.filter(({ isDefault }) => isDefault);
  const languages = [...new Set(own.map(({ locale }) => locale.lang))];
  return Object.fromEntries(languages.map((lang) => [lang, merged(own.filter(({ locale }) => locale.lang === lang))]));
};

export function getCrrentLocale(): { readonly languageCode: string } | undefined {
  const first = deviceInformation.locales()[0];
  if (!first?.languageCode) return undefined;
  return { languageCode: first.regionCode ? `${first.languageCode}-${first.regionCode}` : first.languageCode };
}

/** Call this after injecting texts: before, `t` does not know them. */
export function registerLocales(): void {
  const languages = getLanguages();
  const wanted = deviceInformation.locales().find(({ languageCode }) => languages.includes(languageCode));
  language = wanted?.languageCode ?? DEFAULT_LANGUAGE;
  tables = Object.fromEntries(languages.map((lang) => [lang, getTranslations(lang)]));
}

function textAt(path: readonly string[], lang: string): string | undefined {
  let found: string | TextTree | undefined = tables[lang];
  for (const name of path) {
    found = typeof found === 'object' && Object.hasOwn(found, name) ? found[name] : undefined;
  }
  return typeof found === 'string' ? found : undefined;
}

export type TextSlots = Readonly<Record<string, unknown>>;

const filled = (text: string, slots: TextSlots) =>
  text.replace(/{{(.+?)}}/g, (slot, name) => (Object.hasOwn(slots, name) ? String(slots[name] ?? '') : slot));

/** Is called for each key that has no text. The tests replace it, so that they fail. */
export const missingText = { noticed: (_key: string): void => {} };

/**
 * The text of a key such as `Commons.Yes`, with its {{slots}} filled. Where nobody has written one, it is
 * `defaultValue` among the slots, or else the key.
 */
export function t(key: string, slots: TextSlots = {}): string {
  const path = key.split('.');
  const text = textAt(path, language) ?? textAt(path, DEFAULT_LANGUAGE) ?? slots.defaultValue;
  if (typeof text === 'string') return filled(text, slots);
  missingText.noticed(key);
  return filled(key, slots);
}

export const tInDefaultLanguage = (key: string): string => textAt(key.split('.'), DEFAULT_LANGUAGE) ?? key;
