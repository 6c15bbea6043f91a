const signs = [
  // A heading, an emphasis, a link, an item of a list.
  /#{1,6} .+/,
  /\*.+\*/,
  /\[.+\]\(.+\)/,
  /\n- .+/,
];

export const isMarkdown = (message: string): boolean => signs.some((sign) => sign.test(message));
