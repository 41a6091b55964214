import { flow, makeAutoObservable } from 'mobx';
import type { ImageSource } from '@/common/offer/ImageSource';
import { redactPrivateData } from '@/common/redactPrivateData';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import { openApprovalSession } from '@/platform/approvalSession';
import { Env } from '@/services/config/Env';
import type { KnownPaymentOptionJson } from './paymentSchemas';
import type { PaymentType } from './PaymentType';
import { readOption } from './readOption';
import type { PaymentOption, PaymentOptionOwner } from './types';

interface PaypalConfig {
  /** Whoever knows the address can approve the payment. */
  readonly gateway?: { readonly approvalUrl?: string };
}

/** The payer approves the payment on the provider's own pages, in a browser beside the app. */
export class PaypalPaymentOption implements PaymentOption {
  readonly id: string | number;
  readonly name: string;
  readonly type: PaymentType;
  readonly icon: ImageSource | null;
  readonly isAdyenPayment = false;
  paymentUrl: string | null = null;

  constructor(
    json: KnownPaymentOptionJson,
    readonly paymentOptions: PaymentOptionOwner,
    readonly cartId: string | number | null,
  ) {
    ({ id: this.id, name: this.name, type: this.type, icon: this.icon } = readOption(json));
    makeAutoObservable(this, { paymentOptions: false, icon: false }, { autoBind: true });
  }

  startPayment = flow(function* (this: PaypalPaymentOption, isAwaited = () => !this.paymentOptions.isGivenUp) {
    const { paymentOptions, cartId } = this;
    if (!cartId) return false;
    const { services } = paymentOptions;
    try {
      const response = yield* wait(services.api.getPaymentOptionConfig<PaypalConfig>(cartId, this.id));
      // Nobody waits for the provider's pages any more.
      if (!isAwaited()) return false;
      const isPaid = response.ok && (yield* wait(this.approve(response.data?.config)));
      if (!isPaid) throw new Error(JSON.stringify(redactPrivateData(response.data ?? null)));
      paymentOptions.confirm();
      // The only way to pay opens without any of the payment's screens.
      if (isAwaited()) paymentOptions.showAsPaid();
      return true;
    } catch (error) {
      services.errorTracking.logError(error, { cartId });
      paymentOptions.showError();
      return false;
    }
  });

  /** Tells whether the payer came back by the address that means a payment. */
  private async approve(config: PaypalConfig | undefined): Promise<boolean> {
    this.setPaymentUrl(config?.gateway?.approvalUrl ?? null);
    if (!this.paymentUrl) return false;
    const returnLink = `${Env.FLAVOR}:///payment/success`;
    const buttonTitle = t('paymentProviders:nextButton.title');
    return (await openApprovalSession({ address: this.paymentUrl, returnLink, buttonTitle })) === returnLink;
  }

  private setPaymentUrl(url: string | null): void {
    this.paymentUrl = url;
  }
}
