/**
 * Loads a part that the app can't do without and that a browser fetches on its own. Waits for the network, however long
 * that takes. Rejects when the server is there and doesn't give it, to a new page neither.
 */
export type InsistOn = <Part>(load: () => Promise<Part>) => Promise<Part>;

/**
 * For a page that misses a part which somebody has asked for. A server that has a newer build no longer has the file that
 * this page knows; a new page knows its own.
 */
export type ReplaceOutdatedPage = () => Promise<void>;
