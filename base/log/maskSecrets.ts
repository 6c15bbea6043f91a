const SECRET_NAME =
  '(?:[\\w-]{0,40}(?:token|secret|passw|cookie|authorization|assertion|samlresponse)[\\w-]{0,40}|nsc_\\w{1,10}|pin)';

// A body stands in a logged record as JSON within JSON, hence the backslashes.
const inJson = new RegExp(`("${SECRET_NAME}\\\\*"\\s*:\\s*\\\\*")[^"\\\\]*`, 'gi');
const inQuery = new RegExp(`(^|[?&"\\s])(${SECRET_NAME}=)[^&;"\\s\\\\]*`, 'gi');
const bearer = /(bearer\s+)[\w.~+/=-]+/gi;
const jsonWebToken = /\beyJ[\w-]+\.[\w-]+\.[\w-]*/g;

/** A line for the log, which leaves the phone, without the values of tokens, passwords, cookies and the like. */
export const maskSecrets = (text: string): string =>
  text.replace(inJson, '$1***').replace(inQuery, '$1$2***').replace(bearer, '$1***').replace(jsonWebToken, '***');
