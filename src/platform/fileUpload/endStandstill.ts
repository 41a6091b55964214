import { toError } from '@/common/toError';

/** Neither browsers nor iPhones give up a line that stands still. In seconds. */
const longestStandstill = 60;

/** Sends a file, and says of every failure whether it followed a standstill, in the words that `UploadFile` promises. */
export async function endStandstill<Answer>(
  send: (noteProgress: () => void, signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const standstill = new AbortController();
  let seconds = 0;
  // Counted, not measured: an app that the phone suspends doesn't count, while its files go on.
  const timer = setInterval(() => {
    seconds += 1;
    if (seconds >= longestStandstill) standstill.abort();
  }, 1000);
  try {
    return await send(() => (seconds = 0), standstill.signal);
  } catch (error) {
    const code = standstill.signal.aborted ? -1001 : -1005;
    throw new Error(`Code=${code} ${toError(error).message}`, { cause: error });
  } finally {
    clearInterval(timer);
  }
}
