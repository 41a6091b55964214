/** Neither browsers nor iPhones give up a line that stands still. In seconds. */
const longestStandstill = 60;

export type Send<Answer> = (noteProgress: () => void, signal: AbortSignal) => Promise<Answer>;

/**
 * Sends something, and gives it up after a minute without progress: the error then has the code of a request that has
 * timed out. What `caller` calls off ends as the client ends it.
 */
export async function endStandstill<Answer>(send: Send<Answer>, caller?: AbortSignal): Promise<Answer> {
  const controller = new AbortController();
  const callOff = () => controller.abort();
  if (caller?.aborted) callOff();
  caller?.addEventListener('abort', callOff);
  let seconds = 0;
  // Counted, not measured: an app that the phone suspends doesn't count, while its requests go on.
  const timer = setInterval(() => {
    seconds += 1;
    if (seconds >= longestStandstill) callOff();
  }, 1000);
  try {
    return await send(() => (seconds = 0), controller.signal);
  } catch (error) {
    if (!controller.signal.aborted || caller?.aborted) throw error;
    throw Object.assign(new Error('No progress for a minute', { cause: error }), { code: 'ECONNABORTED' });
  } finally {
    clearInterval(timer);
    caller?.removeEventListener('abort', callOff);
  }
}
