/** Runs the work when the processor has nothing better to do. Some browsers can't tell; there it is soon. */
export const whenIdle = (work: () => void): void => {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(work);
  else setTimeout(work, 200);
};
