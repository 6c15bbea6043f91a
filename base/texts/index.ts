import { createInstance } from 'i18next';
import { deviceInformation } from '../../device/info';
import type { Locale, TextTree } from '../capabilities/model';

const DEFAULT_LANGUAGE = 'en';

const injected: { readonly locale: Locale; readonly isDefault: boolean }[] = [];
const texts = createInstance();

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

/** The app's own texts, without what the shared list adds, by language. */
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

/** Makes every injected table readable. A text looked up before this is only its key. */
export function registerLocales(): void {
  const languages = getLanguages();
  const wanted = deviceInformation.locales().find(({ languageCode }) => languages.includes(languageCode));
  void texts.init({
    lng: wanted?.languageCode ?? DEFAULT_LANGUAGE,
    fallbackLng: DEFAULT_LANGUAGE,
    initAsync: false,
    // "count" is a slot like any other, and ":" is part of a text that arrives as a key.
    pluralSeparator: '\u0000',
    contextSeparator: '\u0000',
    nsSeparator: false,
    returnEmptyString: true,
    interpolation: { escapeValue: false, skipOnVariables: true },
    resources: Object.fromEntries(languages.map((lang) => [lang, { translation: getTranslations(lang) }])),
  });
}

export type TextSlots = Readonly<Record<string, unknown>>;

const lookUp = (key: string, options: Record<string, unknown>): string => {
  const found: unknown = texts.isInitialized ? texts.t(key, { ...options, returnObjects: true }) : undefined;
  if (typeof found === 'string') return found;
  return typeof options.defaultValue === 'string' ? options.defaultValue : key;
};

/** The text of a dotted key with its {{slots}} filled; the key itself, or `defaultValue`, where no table holds it. */
export const t = (key: string, slots: TextSlots = {}): string => {
  // i18next would take the number for a choice of plural forms.
  const { count, ...others } = slots;
  return lookUp(key, count === undefined ? others : { ...others, count: String(count) });
};

export const tInDefaultLanguage = (key: string): string => lookUp(key, { lng: DEFAULT_LANGUAGE });
