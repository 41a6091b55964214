/** Tells of errors that nobody caught; the app's own handling of them goes on. */
export function onUncaughtError(listener: (error: unknown) => void): void {
  const handler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error: unknown, isFatal) => {
    listener(error);
    handler(error, isFatal);
  });
}
