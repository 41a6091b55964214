import type { OtherPages } from './types';

export const otherPages: OtherPages = {
  tell: () => undefined,
  onMessage: () => undefined,
};
