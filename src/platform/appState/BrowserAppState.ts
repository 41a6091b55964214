import type { AppState, AppStateName } from './types';

/**
 * A page is in the foreground while its tab shows. The device's settings open over the page, so opening and
 * closing them has to be told here.
 */
export class BrowserAppState implements AppState {
  private readonly listeners = new Set<(state: AppStateName) => void>();
  private readonly settingsListeners = new Set<() => void>();
  private state: AppStateName = 'active';

  constructor() {
    // A page that closes or loads anew hears this first. What it stores only once it is hidden may be lost.
    globalThis.window?.addEventListener('pagehide', () => this.tell('background'));
    globalThis.document?.addEventListener('visibilitychange', () =>
      this.tell(document.visibilityState === 'visible' ? 'active' : 'background'),
    );
  }

  addListener(listener: (state: AppStateName) => void): { remove(): void } {
    this.listeners.add(listener);
    return { remove: () => void this.listeners.delete(listener) };
  }

  openSettings(): Promise<void> {
    this.tell('background');
    this.settingsListeners.forEach((listener) => listener());
    return Promise.resolve();
  }

  /** For whoever shows the settings. */
  onOpenSettings(listener: () => void): { remove(): void } {
    this.settingsListeners.add(listener);
    return { remove: () => void this.settingsListeners.delete(listener) };
  }

  returnToApp(): void {
    this.tell('active');
  }

  private tell(state: AppStateName): void {
    if (state === this.state) return;
    this.state = state;
    [...this.listeners].forEach((listener) => listener(state));
  }
}

export const browserAppState = new BrowserAppState();
