/**
 * Until the returned function is called, somebody who closes or reloads the page is asked first, once the work is another
 * than now. Nobody is asked on phones, where the system ends an app without a word.
 */
export type GuardUnsavedWork = (describe: () => string) => () => void;
