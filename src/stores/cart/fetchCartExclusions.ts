import { LoadingState } from '@/common/LoadingState';
import { tryAgainLater } from '@/common/tryAgainLater';
import { wait } from '@/common/wait';
import { ApiProblem } from '@/services/api/ApiResponse';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { HttpUtil } from '@/services/api/HttpUtil';
import type { AppServices } from '@/services/AppServices';
import { RegionConfig } from '@/services/config/RegionConfig';
import { firstPause } from './CartRequests';

interface ExclusionsHost {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  cartExclusionsMessage: string;
  cartExclusionsLoadingState: LoadingState;
  cartExclusionsController: AbortController | null;
}

/** Whether the products in the cart can be ordered together; the newest question replaces those before it. */
export function* fetchCartExclusions(cart: ExclusionsHost) {
  const { api, errorTracking } = cart.services;
  cart.cartExclusionsLoadingState = LoadingState.LOADING;
  cart.cartExclusionsController?.abort();
  const controller = new AbortController();
  cart.cartExclusionsController = controller;
  try {
    const localeKey = `${RegionConfig.language}_${RegionConfig.country}`;
    const ask = () => wait(api.getCartExclusions(localeKey, controller.signal));
    let response = yield* ask();
    // Nothing can be ordered as long as it is unknown whether it may be.
    for (let failures = 0; HttpUtil.isUndecided(response.problem) && !controller.signal.aborted; failures += 1) {
      const pause = new Promise<void>((resolve) => tryAgainLater(resolve, firstPause, failures));
      yield* wait(pause);
      response = yield* ask();
      // One lost answer is soon made up for. After the second, the customer has to know why nothing can be ordered.
      if (HttpUtil.isUndecided(response.problem) && !controller.signal.aborted) {
        const isServerInTrouble = response.problem === ApiProblem.SERVER_ERROR;
        cart.cartExclusionsLoadingState = isServerInTrouble ? LoadingState.ERROR : LoadingState.NO_CONNECTION;
      }
    }
    if (controller.signal.aborted) return;
    if (response.ok) {
      cart.cartExclusionsMessage = response.data?.messages?.[0]?.value || '';
      cart.cartExclusionsLoadingState = LoadingState.DONE;
    } else {
      cart.cartExclusionsLoadingState = LoadingState.ERROR;
      ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
    }
  } catch (error) {
    cart.cartExclusionsLoadingState = LoadingState.ERROR;
    errorTracking.logError(error);
  }
}
