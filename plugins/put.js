const change = (anchor, text, result) => (file) => {
  const { modResults } = file;
  if (modResults.contents.includes(text)) return file;
  if (!modResults.contents.includes(anchor)) throw new Error(`The generated project has no "${anchor.trim()}"`);
  modResults.contents = modResults.contents.replace(anchor, () => result);
  return file;
};

/** Change a generated source. One that has the text already stays as it is: `expo prebuild --no-clean` asks again. */
module.exports = {
  after: (anchor, text) => change(anchor, text, anchor + text),
  before: (anchor, text) => change(anchor, text, text + anchor),
  insteadOf: (anchor, text) => change(anchor, text, text),
};
