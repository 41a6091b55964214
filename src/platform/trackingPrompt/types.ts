export interface TrackingPermission {
  readonly status: 'undetermined' | 'granted' | 'denied';
  readonly granted: boolean;
  readonly canAskAgain: boolean;
}

/** The system's question whether the app may follow the person across other apps. */
export interface TrackingPrompt {
  /** Asks nobody. */
  getPermission(): Promise<TrackingPermission>;
  requestPermission(): Promise<TrackingPermission>;
}
