/** Time as the request channel needs it, handed in so that tests can turn it. */
export interface ChannelClock {
  now(): Date;
  /** Runs the callback once, after so many milliseconds, unless the returned function calls it off before. */
  after(milliseconds: number, callback: () => void): () => void;
}
