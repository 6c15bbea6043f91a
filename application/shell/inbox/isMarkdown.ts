const signs = [
  // A heading, emphasis, a link, a list item.
  /#{1,6} .+/,
  /\*.+\*/,
  // Searches only from the first bracket of a line. From each of many brackets it would take minutes.
  /^[^[\n]*\[.+\]\(.+\)/m,
  /\n- .+/,
];

/** Nobody formats a longer message by hand, and searching one could block the screen. */
const LONGEST = 5000;

export const isMarkdown = (message: string): boolean =>
  message.length <= LONGEST && signs.some((sign) => sign.test(message));
