const MASK = '***';

const SECRET_NAMES = [
  '[\\w-]{0,40}(?:token|secret|passw|assertion)[\\w-]{0,40}',
  'pin1?2?',
  'sig(?:nature)?',
  'saml(?:request|response)',
  'jsessionid',
  '(?:cookie_)?nsc_\\w+',
].join('|');

const patterns: readonly (readonly [RegExp, string])[] = [
  // A header line may hold several cookies, with blanks between them.
  [/\b((?:set-)?cookie["']?\s*[:=]\s*["']?)[^"'\r\n]+/gi, `$1${MASK}`],
  [/\b(Bearer|Basic)\s+[\w.~+/=-]{12,}/gi, `$1 ${MASK}`],
  // name=value and "name":"value", even where the JSON text stands inside another text.
  [
    new RegExp(
      `(?<![\\w-])((?:${SECRET_NAMES})\\\\*["']?\\s*[:=]\\s*)(?:(\\\\*["'])[^"'\\\\]+|[^\\s"'\\\\&;,}]+)`,
      'gi',
    ),
    `$1$2${MASK}`,
  ],
  // JSON web tokens, wherever they stand.
  [/\beyJ[\w-]{5,}\.[\w-]+(?:\.[\w-]*)*/g, MASK],
];

/** Masks the values of tokens, passwords, cookies and the like in a line for the log, which leaves the phone. */
export const maskSecrets = (text: string): string =>
  patterns.reduce((masked, [secret, shown]) => masked.replace(secret, shown), text);
