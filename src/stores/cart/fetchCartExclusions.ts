import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import { ApiProblem } from '@/services/api/ApiResponse';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import type { AppServices } from '@/services/AppServices';
import { RegionConfig } from '@/services/config/RegionConfig';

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
    const response = yield* wait(api.getCartExclusions(localeKey, controller.signal));
    if (controller.signal.aborted) return;
    if (response.ok) {
      cart.cartExclusionsMessage = response.data?.messages?.[0]?.value || '';
      cart.cartExclusionsLoadingState = LoadingState.DONE;
    } else if (response.problem !== ApiProblem.CANCEL_ERROR && response.problem !== ApiProblem.NETWORK_ERROR) {
      // Without a network it stays unknown whether the cart can be ordered, so nothing can be until the next answer.
      cart.cartExclusionsLoadingState = LoadingState.ERROR;
      ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
    }
  } catch (error) {
    cart.cartExclusionsLoadingState = LoadingState.ERROR;
    errorTracking.logError(error);
  }
}
