/** What a field is told about its value: one text, or what its validators answered. */
export type Messages = string | readonly string[];

/** Between two messages stands one full stop, whether or not the first brings its own. */
export const messageText = (messages: Messages = ''): string =>
  typeof messages === 'string'
    ? messages
    : messages.reduce((text, message) => (text === '' ? message : `${text.replace(/\.?\s*$/, '')}. ${message}`), '');
