export function onAppVisibilityChange(listener: (isVisible: boolean) => void): void {
  globalThis.document?.addEventListener('visibilitychange', () => listener(document.visibilityState === 'visible'));
}
