import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { type ApiFailure, ApiProblem } from '@/services/api/ApiResponse';
import { runRequest } from '@/services/api/runRequest';
import type { CartHost } from './CartHost';
import type { InvoiceData, InvoiceDataJson } from './InvoiceData';

const cancelled: ApiFailure = { ok: false, problem: ApiProblem.CANCEL_ERROR, originalError: null };

interface InvoiceHost extends Pick<CartHost, 'services' | 'requestCart'> {
  readonly isInvoiceRequired: boolean;
  readonly invoiceData: InvoiceData;
  fetchInvoiceDataLoadingState: LoadingState;
  updateInvoiceDataLoadingState: LoadingState;
}

/** Fills the invoice data from the register of companies. The number begins with its prefix. */
export function* fetchInvoiceDataByNIP(cart: InvoiceHost, nip: string) {
  const { api, errorTracking } = cart.services;
  const readNumber = () => cart.invoiceData.toServerJSON().nip;
  const asked = readNumber();
  const isFound = yield* runRequest({
    send: async () => {
      const response = await api.getCompanyDataByNIP<InvoiceDataJson>({ nip });
      // What is known of another number than the customer means by now is no answer.
      return readNumber() === asked ? response : cancelled;
    },
    setState: (state) => (cart.fetchInvoiceDataLoadingState = state),
    trouble: 'invoice',
    errorTracking,
    // The register may write the number in another way, and the field shows what was typed.
    onSuccess: (data) => cart.invoiceData.updateFromJSON({ ...data, nip }),
    getProblemOptions: () => ({
      clientErrorMessage: t('cartSummary:NIPNumberInput.errorMessage.invalid'),
      sendExpectedErrorToTrackingService: false,
    }),
  });
  return isFound || undefined;
}

/** Tells whether the order may go on. */
export function* updateInvoiceData(cart: InvoiceHost) {
  if (cart.updateInvoiceDataLoadingState === LoadingState.LOADING) return false;
  if (!cart.isInvoiceRequired) return true;
  const { api, errorTracking } = cart.services;
  return yield* runRequest({
    send: () => cart.requestCart((_state) => api.updateInvoiceData({ data: cart.invoiceData.toServerJSON(), _state })),
    setState: (state) => (cart.updateInvoiceDataLoadingState = state),
    trouble: 'invoice',
    errorTracking,
    getProblemOptions: () => ({
      clientErrorMessage: t('cartSummary:updateInvoiceData.errorMessage'),
      showToastOnUnexpectedError: true,
    }),
  });
}
