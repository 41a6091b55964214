import type { GuardUnsavedWork } from './types';

export const guardUnsavedWork: GuardUnsavedWork = (describe) => {
  const before = describe();
  const ask = (event: BeforeUnloadEvent) => {
    if (describe() !== before) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
};
