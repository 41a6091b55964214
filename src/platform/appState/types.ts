export type AppStateName = 'active' | 'inactive' | 'background';

export interface AppState {
  /** Tells every change. Coming back from the settings counts as a return to the foreground. */
  addListener(listener: (state: AppStateName) => void): { remove(): void };
  /** Leaves the app for its page in the system's settings. */
  openSettings(): Promise<void>;
}
