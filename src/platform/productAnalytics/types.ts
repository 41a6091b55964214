export type Properties = Record<string, unknown>;

export interface ProductAnalyticsOptions {
  readonly apiKey: string;
  readonly host: string;
  /** Whether the client reports errors that nobody caught. */
  readonly captureExceptions: boolean;
  /** Whether it reports that the app was opened or left. */
  readonly captureAppLifecycleEvents: boolean;
}

export interface ProductAnalyticsClient {
  capture(event: string, properties: Properties): void;
  captureException(error: Error, properties: Properties): void;
  identify(userId: string, properties: { readonly set: Properties; readonly setOnce: Properties }): void;
  /** Forgets the person: what follows belongs to somebody new. */
  reset(): void;
}
