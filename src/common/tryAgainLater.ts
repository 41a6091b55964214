/** In milliseconds. */
const longestPause = 60_000;

/**
 * For what did not come: tries again after a pause, which doubles with each failure, or as soon as the browser is online
 * again. What it returns calls the attempt off.
 */
export function tryAgainLater(tryAgain: () => void, firstPause: number, earlierFailures: number): () => void {
  const callOff = () => {
    clearTimeout(timer);
    globalThis.removeEventListener?.('online', end);
  };
  const end = () => {
    callOff();
    tryAgain();
  };
  const timer = setTimeout(end, Math.min(firstPause * 2 ** earlierFailures, longestPause));
  globalThis.addEventListener?.('online', end);
  return callOff;
}
