/** Restarts the whole script on the start screen. Nothing in memory survives. */
export type ReloadApp = () => Promise<void>;
