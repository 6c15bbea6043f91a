/** What a token says of itself. Its signature is the server's to check. */
export function jwtPayload(token: string): Readonly<Record<string, unknown>> {
  const [, part = ''] = token.split('.');
  const bytes = atob(part.replaceAll('-', '+').replaceAll('_', '/'));
  return JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0))));
}
