/** Lets waiting input, timers and frames run, and comes back without a delay of its own. */
export type NextTask = () => Promise<void>;
