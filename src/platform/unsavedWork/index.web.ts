import type { GuardUnsavedWork } from './types';

export const guardUnsavedWork: GuardUnsavedWork = (isUnsaved) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (isUnsaved()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
};
