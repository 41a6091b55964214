/**
 * Waits for the end of the way back that the router was just sent on. Browsers take their time for it, and a second step
 * that crosses with the first gets lost in their history.
 */
export type EndOfWayBack = () => Promise<void>;
