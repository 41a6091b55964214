/*
 * Runs an asynchronous function over queued items, with a limit on parallel work and on attempts
 * per item. Items move from a waiting list to a running one; a failed one returns to the front of
 * the waiting list until its attempts are used up, and is then logged and dropped. New items,
 * finished attempts and the wait for a retry all lead back to one loop, which also creates and
 * settles the promise shared by whoever waits for the end.
 */
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import { ProcessingItemInfo } from './ProcessingItemInfo';
import { ProcessingOrderMaintainer } from './ProcessingOrderMaintainer';

interface ProcessingFunctions<Item> {
  /** Fails when the item has to be tried again. */
  readonly processItemFn: (item: Item) => Promise<void>;
  /** In milliseconds from the start of the last attempt. */
  readonly calculateDelayBetweenNextAttempts: (info: ProcessingItemInfo<Item>) => number;
}

interface ProcessingOptions {
  readonly maxAttemptsAmount?: number;
  readonly maxParallel?: number;
}

class AsyncParallelItemsProcessingModel<Item> {
  itemsToProcess: ProcessingItemInfo<Item>[] = [];
  processingItems: ProcessingItemInfo<Item>[] = [];
  /**
   * Set and cleared together with its resolve function; present only while work remains.
   */
  completeAllPromise: Promise<void> | undefined;
  completeAllPromiseResolveFn: (() => void) | undefined;

  constructor(
    /** Also counts the first one. */
    readonly maxAttemptsAmount: number,
    readonly maxParallel: number,
  ) {}
}

/** Works through items, some at a time, and tries again those that fail. */
export class AsyncParallelItemsProcessing<Item> {
  private model: AsyncParallelItemsProcessingModel<Item>;
  private readonly orderMaintainer: ProcessingOrderMaintainer<Item>;

  constructor(
    private readonly errorTracking: ErrorReports,
    private functions: ProcessingFunctions<Item> | null,
    { maxAttemptsAmount = 3, maxParallel = 3 }: ProcessingOptions = {},
  ) {
    this.model = new AsyncParallelItemsProcessingModel(maxAttemptsAmount, maxParallel);
    this.orderMaintainer = new ProcessingOrderMaintainer(functions?.calculateDelayBetweenNextAttempts ?? (() => 0));
  }

  addItems(items: readonly Item[]): void {
    // Each item gets its own attempt counter, and nothing is merged: an item added twice is
    // processed twice.
    this.model.itemsToProcess.push(...items.map((item) => new ProcessingItemInfo(item)));
    this.processingLoop();
  }

  /** An attempt that runs already goes on. */
  removeItems(isUnwanted: (item: Item) => boolean): void {
    const { model } = this;
    model.itemsToProcess = model.itemsToProcess.filter(({ item }) => !isUnwanted(item));
    // The last waiting item may be gone, and somebody may wait for the end.
    if (model.completeAllPromise) this.processingLoop();
  }

  /** Settles when nothing is left to do. Nothing while the queue is idle. */
  getCompleteAllPromise(): Promise<void> | undefined {
    return this.model.completeAllPromise;
  }

  getCurrentAmountOfWorkingProcesses(): number {
    return this.model.processingItems.length;
  }

  /** For good. */
  dispose(): void {
    // The resolve function is taken from the old model before it is replaced, so waiting callers
    // are released even if an attempt is still running. That attempt keeps working on the old
    // model, and the loop it calls afterwards stops at the missing functions.
    const { maxAttemptsAmount, maxParallel, completeAllPromiseResolveFn } = this.model;
    this.orderMaintainer.dispose();
    this.functions = null;
    this.model = new AsyncParallelItemsProcessingModel(maxAttemptsAmount, maxParallel);
    completeAllPromiseResolveFn?.();
  }

  private readonly processingLoop = (): void => {
    const { model } = this;
    if (!this.functions) return;
    // Items added before the queue runs empty extend the same promise.
    model.completeAllPromise ??= new Promise((resolve) => (model.completeAllPromiseResolveFn = resolve));
    while (model.itemsToProcess.length && model.processingItems.length < model.maxParallel) {
      const next = this.orderMaintainer.getNextAvailableItemToProcess(model.itemsToProcess);
      // Items wait, but none may start yet. Without the break the loop condition would stay true
      // and spin.
      if (!next) {
        this.orderMaintainer.waitForNextItemProcessingRetryAttempt(model.itemsToProcess, this.processingLoop);
        break;
      }
      // Runs up to its first await before returning, so both lists are already updated when the
      // condition is checked again. With a limit of 3 and five new items, three start and two
      // wait.
      void this.processItemWithRetry(next, this.functions);
    }
    if (model.itemsToProcess.length || model.processingItems.length) return;
    const settle = model.completeAllPromiseResolveFn;
    // Cleared so that later items get a fresh promise instead of a settled one.
    model.completeAllPromise = undefined;
    model.completeAllPromiseResolveFn = undefined;
    settle?.();
  };

  private async processItemWithRetry(
    info: ProcessingItemInfo<Item>,
    { processItemFn }: ProcessingFunctions<Item>,
  ): Promise<void> {
    const { model } = this;
    removeItem(model.itemsToProcess, info);
    model.processingItems.push(info);
    info.lastProcessAttemptTimeMs = Date.now();
    info.attemptCounter += 1;
    try {
      await processItemFn(info.item);
    } catch (originalError) {
      // The counter already includes this attempt: with a maximum of 3, failures 1 and 2 go back
      // to the list and the third is logged. Callers waiting for the end are not told of it.
      if (info.attemptCounter < model.maxAttemptsAmount) {
        model.itemsToProcess.unshift(info);
      } else {
        const error = new Error('Background upload failed to complete after maximum number of attempts');
        this.errorTracking.logError(error, { originalError });
      }
    }
    // Has to come before the loop, which would otherwise still count this slot as taken.
    removeItem(model.processingItems, info);
    this.processingLoop();
  }
}

function removeItem<Element>(list: Element[], element: Element): void {
  const index = list.indexOf(element);
  // An index of -1 would make splice remove the last element.
  if (index >= 0) list.splice(index, 1);
}
