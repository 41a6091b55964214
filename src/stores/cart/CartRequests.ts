import { runInAction } from 'mobx';
import { tryAgainLater } from '@/common/tryAgainLater';
import type { ApiResponse } from '@/services/api/ApiResponse';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { HttpUtil } from '@/services/api/HttpUtil';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import type { CartJson } from './CartJson';

/** Before the shop is asked again that gave no answer, in milliseconds. */
export const firstPause = 5000;

interface CartRequestsOwner {
  fetch(): PromiseLike<ApiResponse<CartJson>>;
  /** Throws for a cart that can't be read. */
  apply(cart: CartJson): void;
  readonly errorTracking: ErrorReports;
}

/**
 * Keeps the answers about the cart in order. Requests overlap: the upload tells the shop about finished projects while
 * the customer saves the delivery. Each answer is the whole cart, so one that comes late would put back what a later
 * request has changed.
 */
export class CartRequests {
  private lastNumber = 0;
  private newestApplied = 0;
  private readonly running = new Set<PromiseLike<unknown>>();
  private nextRefresh: Promise<boolean> | undefined;
  private callOffAttempt: (() => void) | undefined;

  constructor(private readonly owner: CartRequestsOwner) {}

  /**
   * Resolves to the plain answer as soon as the cart shows what the shop has made of the request. `takeCart` is called
   * with the answer before anything changes; without a cart from it, nothing does.
   */
  async send<Data>(
    request: () => PromiseLike<ApiResponse<Data>>,
    takeCart: (data: Data) => CartJson | null | undefined,
  ): Promise<ApiResponse<Data>> {
    const number = (this.lastNumber += 1);
    const response = await this.run(request);
    if (response.ok && !this.take(number, () => takeCart(response.data))) await this.refresh();
    // What the request was about has left the cart elsewhere: in another tab, or on another phone. Or it was done, and
    // only the answer got lost.
    if (response.status === 404 || HttpUtil.isUndecided(response.problem)) void this.refresh();
    return response;
  }

  /** Counts as the newest answer. */
  applyNow(cart: CartJson): void {
    this.take((this.lastNumber += 1), () => cart);
  }

  /**
   * Brings the truth once nothing is on its way any more, if need be with a later attempt. Tells whether the shop has
   * answered the first one. Never rejects.
   */
  refresh(earlierFailures = 0): Promise<boolean> {
    this.nextRefresh ??= this.fetchWhenQuiet(earlierFailures);
    return this.nextRefresh;
  }

  private async fetchWhenQuiet(earlierFailures: number): Promise<boolean> {
    // Waits at least once: only then is `nextRefresh` set, to be cleared below.
    do {
      await Promise.allSettled(this.running);
    } while (this.running.size);
    // What crosses with the request from now on needs another one.
    this.nextRefresh = undefined;
    const number = (this.lastNumber += 1);
    const { errorTracking } = this.owner;
    try {
      const response = await this.run(() => this.owner.fetch());
      // When this one comes late, a request sent after it was answered, and that answer knows at least as much.
      if (response.ok) this.take(number, () => response.data);
      else if (HttpUtil.isUndecided(response.problem)) this.refreshLater(earlierFailures);
      else ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
      return response.ok;
    } catch (error) {
      errorTracking.logError(error);
      return false;
    }
  }

  private refreshLater(earlierFailures: number): void {
    this.callOffAttempt?.();
    const tryAgain = () => void this.refresh(earlierFailures + 1);
    this.callOffAttempt = tryAgainLater(tryAgain, firstPause, earlierFailures);
  }

  /** False when the cart came too late. */
  private take(number: number, takeCart: () => CartJson | null | undefined): boolean {
    return runInAction(() => {
      const cart = takeCart();
      if (!cart) return true;
      if (number < this.newestApplied) return false;
      this.owner.apply(cart);
      this.newestApplied = number;
      return true;
    });
  }

  private async run<Answer>(request: () => PromiseLike<Answer>): Promise<Answer> {
    const answer = request();
    this.running.add(answer);
    try {
      return await answer;
    } finally {
      this.running.delete(answer);
    }
  }
}
