/** What the engine needs of the machine that it runs on. */
export interface Host {
  /** Lower-case hexadecimal MD5 of the text's UTF-8 bytes. */
  md5(text: string): string;
  /** Lets everything run that waits for the thread, and comes back at once. Long work calls it many times over. */
  nextTask(): Promise<void>;
  wait(milliseconds: number): Promise<void>;
  /** In milliseconds since 1970. */
  now(): number;
}

const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

export const host: Host = {
  md5() {
    throw new Error('No MD5 is installed: call installHost at start-up');
  },
  // Browsers keep nested timers waiting for at least 4 ms, so start-up hands in something faster there.
  nextTask: () => wait(0),
  wait,
  now: () => Date.now(),
};

/** Replaces the given parts. */
export function installHost(parts: Partial<Host>): void {
  Object.assign(host, parts);
}
