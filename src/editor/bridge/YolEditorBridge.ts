import { makeObservable, observableRef, runInAction } from 'mobx';
import type { EditorBridgeDependencies, setUpEngine } from './setUpEngine';

export type Engine = ReturnType<typeof setUpEngine>;

/** The editor's way to the document engine. */
export class YolEditorBridge {
  /** Null until the engine is set up. */
  engine: Engine | null = null;
  private starting: Promise<Engine> | null = null;

  constructor(private readonly dependencies: EditorBridgeDependencies) {
    makeObservable(this, { engine: observableRef });
  }

  /**
   * Sets the engine up, once. Its code is an eighth of the app's and no part of the first screen, so it is loaded only
   * now: whoever needs the engine waits for this first. After a failed load the next call tries again.
   */
  init(): Promise<Engine> {
    this.starting ??= this.start().catch((error: unknown) => {
      this.starting = null;
      throw error;
    });
    return this.starting;
  }

  private async start(): Promise<Engine> {
    const module = await import('./setUpEngine');
    const engine = module.setUpEngine(this.dependencies);
    runInAction(() => {
      this.engine = engine;
    });
    return engine;
  }
}
