/**
 * Shows a file of the app to the user in the phone's own viewer, from where it can be kept or sent on.
 * A browser downloads it instead, or shows a PDF in a tab of its own. Rejects when the file is missing or nothing can show it.
 */
export type OpenFile = (path: string, mimeType: string) => Promise<void>;

/**
 * Has the user choose where a copy of the file stays; answers false when they think better of it. Where `openFile` offers
 * that anyway, nobody is asked twice.
 */
export type SaveFile = (path: string, mimeType: string) => Promise<boolean>;
