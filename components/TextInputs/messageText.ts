/** What is wrong with a field: one text, or the answers of its validators. */
export type Messages = string | readonly string[];

/** Joins the messages with one full stop between them, also when a message already ends with one. */
export const messageText = (messages: Messages = ''): string =>
  typeof messages === 'string'
    ? messages
    : messages.reduce((text, message) => (text === '' ? message : `${text.replace(/\.?\s*$/, '')}. ${message}`), '');
