/** What the app configuration (`app.config.ts`) tells the running app. */
export interface BuildSettings {
  readonly version: string;
  /** The values under `extra`. */
  readonly extra: Readonly<Record<string, string | undefined>>;
}
