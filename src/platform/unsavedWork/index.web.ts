import type { GuardUnsavedWork } from './types';

const guards = new AbortController();

/** For a page that can't go on as it is: nobody is asked any more. */
export const giveUpUnsavedWork = (): void => guards.abort();

export const guardUnsavedWork: GuardUnsavedWork = (describe) => {
  const before = describe();
  const ask = (event: BeforeUnloadEvent) => {
    if (describe() !== before) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask, { signal: guards.signal });
  return () => window.removeEventListener('beforeunload', ask);
};
