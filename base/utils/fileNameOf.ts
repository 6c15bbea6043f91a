/**
 * The name under which to store a file that a server has named: the last part of the server's name, so that it never
 * leads into another folder, or else the second name.
 */
export function fileNameOf(given: string | undefined, otherwise: string): string {
  const name = given?.split(/[\\/]/).pop()?.trim() ?? '';
  const isUsable = /[^.]/.test(name);
  return (isUsable ? name : otherwise).replace(/[^\p{L}\p{N}._ -]/gu, '_');
}
