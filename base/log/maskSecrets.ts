const SECRET_NAME = '[\\w-]*(?:token|secret|passw|cookie|authorization|assertion|samlresponse)[\\w-]*|pin';

// A body stands in a logged record as JSON within JSON, hence the backslashes.
const inJson = new RegExp(`((?:${SECRET_NAME})\\\\*"\\s*:\\s*\\\\*")[^"\\\\]*`, 'gi');
const inQuery = new RegExp(`(^|[?&"\\s])((?:${SECRET_NAME})=)[^&"\\s\\\\]*`, 'gi');
const bearer = /(bearer\s+)[\w.~+/=-]+/gi;
const jsonWebToken = /\beyJ[\w-]+\.[\w-]+\.[\w-]*/g;

/** A line for the log, which leaves the phone, without the values of tokens, passwords, cookies and the like. */
export const maskSecrets = (text: string): string =>
  text.replace(inJson, '$1***').replace(inQuery, '$1$2***').replace(bearer, '$1***').replace(jsonWebToken, '***');
