/** What a token says. Only the server checks its signature. */
export function jwtPayload(token: string): Readonly<Record<string, unknown>> {
  const [, part = ''] = token.split('.');
  const bytes = atob(part.replaceAll('-', '+').replaceAll('_', '/'));
  return JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0))));
}
