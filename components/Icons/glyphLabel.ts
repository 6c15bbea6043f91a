/** What a screen reader says for an icon button without a label: "reload" for "reload1". */
export const glyphLabel = (name: string): string => name.replace(/\d+$/, '').replaceAll('-', ' ');
