import { browserAppState } from './BrowserAppState';
import type { AppState } from './types';

export type { AppState, AppStateName } from './types';

export const appState: AppState = browserAppState;
