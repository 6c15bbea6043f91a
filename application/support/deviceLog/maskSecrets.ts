const MASK = '***';

const SECRET_NAMES = [
  '\\w*(?:access|refresh|id|identity|auth|csrf)_?token',
  'identityRefreshToken',
  'token_oauth2',
  'client_?secret',
  'password',
  'passwd1?',
  'pin1?2?',
  'sig(?:nature)?',
  'samlresponse',
  'samlrequest',
  'jsessionid',
  '(?:cookie_)?nsc_\\w+',
].join('|');

const patterns: readonly (readonly [RegExp, string])[] = [
  // A header line may hold several cookies, with blanks between them.
  [/\b((?:set-)?cookie["']?\s*[:=]\s*["']?)[^"'\r\n]+/gi, `$1${MASK}`],
  [/\b(Bearer|Basic)\s+[\w.~+/=-]{12,}/gi, `$1 ${MASK}`],
  // name=value and "name":"value", also where the JSON text is itself inside a text.
  [
    new RegExp(`(?<!\\w)((?:${SECRET_NAMES})\\\\*["']?\\s*[:=]\\s*)(?:(\\\\*["'])[^"'\\\\]+|[^\\s"'\\\\&;,}]+)`, 'gi'),
    `$1$2${MASK}`,
  ],
  // JSON web tokens, wherever they stand.
  [/\beyJ[\w-]{5,}\.[\w-]+(?:\.[\w-]*)*/g, MASK],
];

/**
 * The device log leaves the phone. No line should hold a secret when it gets here; this catches the one that does.
 */
export const maskSecrets = (text: string): string =>
  patterns.reduce((masked, [secret, shown]) => masked.replace(secret, shown), text);
