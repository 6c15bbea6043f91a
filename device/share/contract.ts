/**
 * Shows a file of the app in the phone's own viewer, where the user can also save it or send it on. A browser downloads
 * it, or shows a PDF in a new tab. Rejects if the file is missing or nothing can show it.
 */
export type OpenFile = (path: string, mimeType: string) => Promise<void>;

/**
 * Lets the user choose where to save a copy of the file. Answers false if they change their mind. Where `openFile`
 * offers that anyway, it does not ask.
 */
export type SaveFile = (path: string, mimeType: string) => Promise<boolean>;
