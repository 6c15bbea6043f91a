/** The parts of an IcoMoon selection file that are used here. */
export interface IcoMoonSelection {
  readonly icons: readonly { readonly properties: { readonly name: string; readonly code: number } }[];
  readonly preferences: { readonly fontPref: { readonly metadata: { readonly fontFamily: string } } };
}

export interface IconSet {
  readonly family: string;
  /** The character that draws the icon. Nothing when the font does not have it. */
  readonly characterOf: (name: string) => string | undefined;
}

export function createIconSetFromIcoMoon({ icons, preferences }: IcoMoonSelection): IconSet {
  const characters = new Map(icons.map(({ properties: { name, code } }) => [name, String.fromCodePoint(code)]));
  return { family: preferences.fontPref.metadata.fontFamily, characterOf: (name) => characters.get(name) };
}
