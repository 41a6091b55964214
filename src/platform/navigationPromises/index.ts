import { type Href, router } from '@/platform/router';

interface Values {
  /** Whether somebody is signed in now that the sign-in screens are gone. */
  login: boolean;
  /** Whether the editor may be closed. */
  confirmEditorUnmount: boolean;
  /** The editor is closed and its store is empty. */
  editorUnmount: void;
}
type NavigationPromiseKey = keyof Values;

interface Entry {
  readonly promise: Promise<unknown>;
  readonly resolve: (value: unknown) => void;
  readonly reject: (reason: unknown) => void;
}

type NavigationOptions = Parameters<typeof router.navigate>[1];

/**
 * By these one flow opens a screen and waits for another screen to answer. A screen may settle its key whenever
 * it closes: without a waiter that does nothing.
 */
export class NavigationPromises {
  static readonly navigationPromises = new Map<NavigationPromiseKey, Entry>();

  /** Who already waits under this key gets the answer to the new question. */
  static createNavigationPromise<Key extends NavigationPromiseKey>(key: Key): Promise<Values[Key]> {
    const earlier = NavigationPromises.navigationPromises.get(key);
    let settle!: Pick<Entry, 'resolve' | 'reject'>;
    const promise = new Promise<unknown>((resolve, reject) => (settle = { resolve, reject }));
    NavigationPromises.navigationPromises.set(key, { promise, ...settle });
    earlier?.resolve(promise);
    return promise as Promise<Values[Key]>;
  }

  static async waitForNavigationPromiseIfExists<Key extends NavigationPromiseKey>(
    key: Key,
  ): Promise<Values[Key] | undefined> {
    return NavigationPromises.navigationPromises.get(key)?.promise as Promise<Values[Key]> | undefined;
  }

  static resolveNavigationPromise<Key extends NavigationPromiseKey>(key: Key, value: Values[Key]): void {
    NavigationPromises.take(key)?.resolve(value);
  }

  static rejectNavigationPromise(key: NavigationPromiseKey, reason: unknown): void {
    NavigationPromises.take(key)?.reject(reason);
  }

  static clearNavigationPromise(key: NavigationPromiseKey): void {
    NavigationPromises.navigationPromises.delete(key);
  }

  static async navigateWithPromise<Key extends NavigationPromiseKey>(
    key: Key,
    href: Href,
    options?: NavigationOptions,
  ): Promise<Values[Key]> {
    const promise = NavigationPromises.createNavigationPromise(key);
    router.navigate(href, options);
    return promise;
  }

  private static take(key: NavigationPromiseKey): Entry | undefined {
    const entry = NavigationPromises.navigationPromises.get(key);
    NavigationPromises.navigationPromises.delete(key);
    return entry;
  }
}
