import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { runRequest } from '@/services/api/runRequest';
import type { CartHost } from './CartHost';
import type { CartJson } from './CartJson';
import type { InvoiceData, InvoiceDataJson } from './InvoiceData';

interface InvoiceHost extends Pick<CartHost, 'services' | 'requestCart'> {
  readonly isInvoiceRequired: boolean;
  readonly invoiceData: InvoiceData;
  fetchInvoiceDataLoadingState: LoadingState;
  updateInvoiceDataLoadingState: LoadingState;
}

/** Fills the invoice data from the register of companies. The number begins with its prefix. */
export function* fetchInvoiceDataByNIP(cart: InvoiceHost, nip: string) {
  const { api, errorTracking } = cart.services;
  const isFound = yield* runRequest({
    send: () => api.getCompanyDataByNIP<InvoiceDataJson>({ nip }),
    setState: (state) => (cart.fetchInvoiceDataLoadingState = state),
    trouble: 'invoice',
    errorTracking,
    onSuccess: (data) => cart.invoiceData.updateFromJSON(data),
    getProblemOptions: () => ({
      clientErrorMessage: t('cartSummary:NIPNumberInput.errorMessage.invalid'),
      sendExpectedErrorToTrackingService: false,
    }),
  });
  return isFound || undefined;
}

/** The shop's cart with the invoice as the customer has left it, who may have changed it since the shop was asked. */
export const keepInvoice = (json: CartJson, { isInvoiceRequired, invoiceData }: InvoiceHost): CartJson => ({
  ...json,
  isInvoiceRequired,
  invoiceData: invoiceData.toServerJSON(),
});

/** Tells whether the order may go on. */
export function* updateInvoiceData(cart: InvoiceHost) {
  if (cart.updateInvoiceDataLoadingState === LoadingState.LOADING) return false;
  if (!cart.isInvoiceRequired) return true;
  const { api, errorTracking } = cart.services;
  return yield* runRequest({
    send: () =>
      cart.requestCart(
        (_state) => api.updateInvoiceData<CartJson>({ data: cart.invoiceData.toServerJSON(), _state }),
        (json) => keepInvoice(json, cart),
      ),
    setState: (state) => (cart.updateInvoiceDataLoadingState = state),
    trouble: 'invoice',
    errorTracking,
    getProblemOptions: () => ({
      clientErrorMessage: t('cartSummary:updateInvoiceData.errorMessage'),
      showToastOnUnexpectedError: true,
    }),
  });
}
