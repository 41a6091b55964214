import { createContext } from 'react';

export interface ImageErrorReport {
  readonly source: unknown;
  readonly displayOptimization: 'list' | 'quality' | undefined;
  readonly testID: string | undefined;
  readonly error: string;
}

/** Set by the app's provider: the kit itself knows neither analytics nor whether the editor is open. */
export const ImageErrorReporter = createContext<(report: ImageErrorReport) => void>(() => undefined);
