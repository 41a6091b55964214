export const Utilities = {
  /** Also lets the event loop run between the steps of long work. */
  sleep: (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms)),
};
