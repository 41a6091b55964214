export interface SyncRun {
  /** Records that no newer view of the library has confirmed. A full sync deletes those that it is not told of. */
  readonly unconfirmed: Set<string>;
  /** Photos reported deleted since the run asked the library. */
  readonly deleted: Set<string>;
  /** A newer run has read the whole library. */
  isOutdated: boolean;
}

/**
 * Syncs overlap, each with its own, possibly older view of the library. What they tell each other here keeps an
 * older one from deleting a photo that was just added, or from storing one again that was just deleted.
 */
export class SyncRuns {
  /** In the order in which they asked the library. */
  private readonly running = new Set<SyncRun>();

  get isAnyRunning(): boolean {
    return this.running.size > 0;
  }

  start(storedIds: Iterable<string>): SyncRun {
    const run: SyncRun = { unconfirmed: new Set(storedIds), deleted: new Set(), isOutdated: false };
    this.running.add(run);
    return run;
  }

  end(run: SyncRun): void {
    this.running.delete(run);
  }

  noteDeleted(photoId: string): void {
    this.running.forEach(({ deleted }) => deleted.add(photoId));
  }

  noteWholeLibraryRead(run: SyncRun): void {
    for (const older of this.running) {
      if (older === run) return;
      older.isOutdated = true;
    }
  }

  /** The run found the photo in its view of the library. */
  notePhoto(run: SyncRun, photoId: string): void {
    let isOlder = true;
    for (const other of this.running) {
      if (other === run) isOlder = false;
      else if (isOlder) other.unconfirmed.delete(photoId);
      else other.unconfirmed.add(photoId);
    }
  }
}
