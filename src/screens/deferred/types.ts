import type { LoadingState } from '@/common/LoadingState';

export type Parts = typeof import('./parts');

export interface DeferredParts {
  /** Undefined until they are loaded. */
  readonly parts: Parts | undefined;
  readonly loadingState: LoadingState;
  /** Never throws; further calls join the one under way. */
  load(): Promise<void>;
  /** When the person asks for it after a failure. */
  tryAgain(): void;
  /** For the moment when the first screen is being drawn, which comes before them. */
  loadSoon(): void;
}
