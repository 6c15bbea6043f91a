const signs = [
  // A heading, an emphasis, a link, an item of a list.
  /#{1,6} .+/,
  /\*.+\*/,
  // Looked for from the first bracket of a line on: from each of many it would take minutes.
  /^[^[\n]*\[.+\]\(.+\)/m,
  /\n- .+/,
];

/** A longer one is no message that somebody has laid out, and could hold up the screen for as long as it likes. */
const LONGEST = 5000;

export const isMarkdown = (message: string): boolean =>
  message.length <= LONGEST && signs.some((sign) => sign.test(message));
