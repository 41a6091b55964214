/** Tells of errors that nobody caught; the browser prints them as always. */
export function onUncaughtError(listener: (error: unknown) => void): void {
  globalThis.addEventListener?.('error', (event) => event.error && listener(event.error));
  globalThis.addEventListener?.('unhandledrejection', (event) => listener(event.reason));
}
