/**
 * Until the returned function is called, somebody who closes or reloads the page is asked first, as long as `isUnsaved`
 * answers true. Nobody is asked on phones, where the system ends an app without a word.
 */
export type GuardUnsavedWork = (isUnsaved: () => boolean) => () => void;
