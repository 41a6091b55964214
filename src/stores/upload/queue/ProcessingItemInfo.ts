/** An item and its attempts. */
export class ProcessingItemInfo<Item> {
  /** Started so far. */
  attemptCounter = 0;
  /** When the last one started. */
  lastProcessAttemptTimeMs: number | undefined;

  constructor(readonly item: Item) {}
}
