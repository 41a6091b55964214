import type { GuardUnsavedWork } from './types';

export const guardUnsavedWork: GuardUnsavedWork = () => () => undefined;
