/** What a screen reader says of a glyph that is pressed and has no words of its own: "reload1" is "reload". */
export const glyphLabel = (name: string): string => name.replace(/\d+$/, '').replaceAll('-', ' ');
