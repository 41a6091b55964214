import { LoadingState } from '@/common/LoadingState';
import * as parts from './parts';
import type { DeferredParts } from './types';

/** Phones have the whole app on board. */
export const deferredParts: DeferredParts = {
  parts,
  loadingState: LoadingState.DONE,
  load: () => Promise.resolve(),
  tryAgain: () => undefined,
  loadSoon: () => undefined,
};
