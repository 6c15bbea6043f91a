/** In a browser, secrets stand beside the plain items. Their names begin like this. */
export const PREFIX = 'secure:';
