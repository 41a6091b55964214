/**
 * Lets a tester play what a vendor's SDK would tell the app, from the browser's console:
 * `dispatchEvent(new CustomEvent('push-click', { detail: { path: '/cart' } }))`.
 */
export function onTesterEvent<Detail>(name: string, listener: (detail: Detail) => void): () => void {
  const onEvent = (event: Event) => listener((event as CustomEvent<Detail>).detail);
  globalThis.addEventListener?.(name, onEvent);
  return () => globalThis.removeEventListener?.(name, onEvent);
}
