/*
 * Turns questions to the person into promises that settle when a dialog answers them. Asking
 * appends a prompt and tells the subscribers; answering takes that prompt out, tells them again
 * and resolves the promise. Prompts are answered from the front, so a second question waits in the
 * list until the first is gone.
 */
import type { AccessAnswer, SystemDialogs } from './DeviceLibrary';

export type Prompt =
  | { readonly kind: 'access'; readonly answer: (answer: AccessAnswer) => void }
  | {
      readonly kind: 'picker';
      readonly current: readonly string[];
      readonly answer: (ids: readonly string[]) => void;
    };

/** Questions that wait for whoever draws the system's dialogs. One shows at a time. */
export class SystemPrompts implements SystemDialogs {
  private prompts: readonly Prompt[] = [];
  private readonly listeners = new Set<() => void>();

  askForAccess(): Promise<AccessAnswer> {
    return new Promise((resolve) => this.add((close) => ({ kind: 'access', answer: close(resolve) })));
  }

  pickAccessiblePhotos(current: readonly string[]): Promise<readonly string[]> {
    return new Promise((resolve) => this.add((close) => ({ kind: 'picker', current, answer: close(resolve) })));
  }

  /**
   * An arrow field, so that it can be handed to useSyncExternalStore without its object. It
   * returns the same prompt until the front changes.
   */
  readonly getFirst = (): Prompt | undefined => this.prompts[0];

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  private add(create: (close: <T>(resolve: (value: T) => void) => (value: T) => void) => Prompt): void {
    const prompt = create((resolve) => (value) => {
      // Taken out before resolving, so the asker continues with its own prompt already gone.
      this.set(this.prompts.filter((other) => other !== prompt));
      resolve(value);
    });
    this.set([...this.prompts, prompt]);
  }

  private set(prompts: readonly Prompt[]): void {
    this.prompts = prompts;
    this.listeners.forEach((listener) => listener());
  }
}
