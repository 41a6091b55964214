import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { whenIdle } from '@/platform/whenIdle';
import { isServerThere } from '@/platform/fetchedParts/isServerThere';
import type { DeferredParts, Parts } from './types';

/** In milliseconds, for the first screen to ask for what it shows and to draw it. */
const headStart = 500;

class LoadedParts implements DeferredParts {
  parts: Parts | undefined = undefined;
  loadingState: LoadingState = LoadingState.LOADING;
  private attempt: Promise<void> | undefined;

  constructor() {
    makeAutoObservable<this, 'attempt'>(this, { parts: observableRef, attempt: false }, { autoBind: true });
    // Most other addresses need them at once.
    if (globalThis.location && location.pathname !== '/') void this.load();
    // Whoever waits for them need not press anything once the network is back.
    globalThis.addEventListener?.('online', () => {
      if (this.loadingState === LoadingState.NO_CONNECTION) void this.load();
    });
  }

  load(): Promise<void> {
    this.attempt ??= this.tryToLoad().finally(() => (this.attempt = undefined));
    return this.attempt;
  }

  tryAgain(): void {
    // A server that has a newer build no longer has the file that this page knows. A new page knows its own.
    if (this.loadingState === LoadingState.ERROR) location.reload();
    else void this.load();
  }

  loadSoon(): void {
    const start = () => {
      // After a failure the next attempt is the person's: by itself it would take the button from under the finger.
      if (this.loadingState === LoadingState.LOADING) void this.load();
    };
    setTimeout(() => whenIdle(start), headStart);
  }

  private async tryToLoad(): Promise<void> {
    if (this.parts) return;
    this.setState(LoadingState.LOADING);
    try {
      const parts = await import('./parts');
      runInAction(() => (this.parts = parts));
      this.setState(LoadingState.DONE);
    } catch {
      this.setState((await isServerThere()) ? LoadingState.ERROR : LoadingState.NO_CONNECTION);
    }
  }

  private setState(state: LoadingState): void {
    this.loadingState = state;
  }
}

export const deferredParts: DeferredParts = new LoadedParts();
