import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { routeExists } from '../../base/capabilities/routeRegistry';
import { getTranslations, missingText, t } from '../../base/texts';
import { loadCapabilities } from './loadCapabilities';

const ROOMS = ['application', 'base', 'components'];
const isCode = (path: string) => /\.tsx?$/.test(path) && !/\.test\.|\/texts?\W|gallery/.test(path);

const code = ROOMS.flatMap((room) =>
  readdirSync(room, { recursive: true, encoding: 'utf8' })
    .map((path) => join(room, path))
    .filter(isCode),
).map((path) => [path, readFileSync(path, 'utf8')] as const);

/** Everything that a pattern finds in the code, with the file where it stands. */
const found = (pattern: RegExp): readonly (readonly [file: string, name: string])[] =>
  code.flatMap(([path, text]) => [...text.matchAll(pattern)].map(([, name = '']) => [path, name] as const));

loadCapabilities();

test('every text that the code names exists', () => {
  const sections = new Set(Object.keys(getTranslations('en')));
  const asked = found(/\b(?:t|trackScreenTitle|tInDefaultLanguage)\(\s*'([^']+)'/g);
  const held = found(/'([A-Z]\w+(?:\.\w+)+)'/g).filter(([, name]) => sections.has(name.split('.')[0] ?? ''));
  expect(asked.length).toBeGreaterThan(100);
  // This test looks up every key, also those of whole sections.
  vi.spyOn(missingText, 'noticed').mockReturnValue();
  const isSection = (name: string) =>
    name.split('.').reduce<unknown>((tree, part) => (tree as never)?.[part], getTranslations('en'));
  expect([...asked, ...held].filter(([, name]) => t(name) === name && !isSection(name))).toEqual([]);
});

test('every route that the code opens exists', () => {
  const opened = found(/\b(?:(?:navigate|push)\(\s*|routeName: |routeToAfterLoginSuccess: )'([^']+)'/g);
  expect(opened.length).toBeGreaterThan(20);
  expect(opened.filter(([, name]) => !routeExists(name))).toEqual([]);
});
