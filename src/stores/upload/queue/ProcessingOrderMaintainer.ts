import type { ProcessingItemInfo } from './ProcessingItemInfo';

/** Chooses the next item, and keeps failed ones waiting for their delay. */
export class ProcessingOrderMaintainer<Item> {
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly calculateDelayBetweenNextAttempts: (info: ProcessingItemInfo<Item>) => number) {}

  getNextAvailableItemToProcess(items: readonly ProcessingItemInfo<Item>[]): ProcessingItemInfo<Item> | undefined {
    return items.find((info) => this.getRemainingDelay(info) <= 0);
  }

  /** One call at most is pending. */
  waitForNextItemProcessingRetryAttempt(items: readonly ProcessingItemInfo<Item>[], callback: () => void): void {
    this.dispose();
    this.timer = setTimeout(callback, Math.min(...items.map((info) => this.getRemainingDelay(info))));
  }

  dispose(): void {
    clearTimeout(this.timer);
  }

  private getRemainingDelay(info: ProcessingItemInfo<Item>): number {
    if (info.lastProcessAttemptTimeMs === undefined) return 0;
    return info.lastProcessAttemptTimeMs + this.calculateDelayBetweenNextAttempts(info) - Date.now();
  }
}
