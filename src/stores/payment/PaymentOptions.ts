import { flow, makeAutoObservable, observableRef, when } from 'mobx';
import { type Price, readPrice } from '@/common/offer/Price';
import { wait } from '@/common/wait';
import { waitWithPatience } from '@/common/waitWithPatience';
import { otherPages } from '@/platform/otherPages';
import { router } from '@/platform/router';
import { wallet } from '@/platform/wallet';
import type { AppServices } from '@/services/AppServices';
import { AdyenPaymentOption } from './AdyenPaymentOption';
import { createPaymentOption } from './createPaymentOption';
import { GooglePayConfig } from './DotpayGooglePayPaymentOption';
import type { KnownPaymentOptionJson, PaymentOptionJson, PaymentOptionsJson } from './paymentSchemas';
import { isPaymentType, PaymentType } from './PaymentType';
import type { BuyerSource, PaymentOption, PaymentOptionOwner } from './types';

export interface PaymentConfig {
  readonly isSandboxPaymentAllowed: boolean;
}

/** Customers see these also where the shop marks them as test versions. */
const typesShownAsTests: readonly PaymentType[] = [
  PaymentType.DOTPAY,
  PaymentType.PAYPAL,
  PaymentType.GOOGLE_PAY,
  PaymentType.ADYEN_BLIK,
];

/** By these, the app itself says how much is due. All others have it from the shop. */
const typesThatSendTheSum: readonly PaymentType[] = [PaymentType.DOTPAY, PaymentType.GOOGLE_PAY];

const isKnown = (option: PaymentOptionJson): option is KnownPaymentOptionJson => isPaymentType(option.type);

/**
 * The ways to pay one cart, and how far its payment has come. Giving a payment up replaces this object: answers that
 * arrive later find a closed one, which opens nothing.
 */
export class PaymentOptions implements PaymentOptionOwner {
  price: Price | null = null;
  /** What is still due. */
  balance: Price | null = null;
  description = '';
  options: readonly PaymentOption[] = [];
  selectedPaymentOption: PaymentOption | null = null;
  /** "Pay" was pressed before the card vendor's drop-in was there. */
  isAwaitingDropIn = false;
  /** The app itself has seen the payment end well, or there was nothing to pay. */
  isPaid = false;
  /** A gate, a provider or the card form says that the money is there. */
  isConfirmed = false;
  isGivenUp = false;

  constructor(
    readonly userStore: BuyerSource,
    readonly services: Pick<AppServices, 'api' | 'errorTracking'>,
    readonly configStore: PaymentConfig,
  ) {
    makeAutoObservable(
      this,
      {
        userStore: false,
        services: false,
        configStore: false,
        price: observableRef,
        balance: observableRef,
        options: observableRef,
        selectedPaymentOption: observableRef,
      },
      { autoBind: true },
    );
  }

  /** The only way to pay opens by itself. A card option needs the list, which holds its drop-in. */
  get shouldDirectlyNavigateToProvider(): boolean {
    return this.options.length === 1 && this.selectedPaymentOption?.isAdyenPayment === false;
  }

  get nonAdyenPaymentOptions(): readonly PaymentOption[] {
    return this.options.filter(({ isAdyenPayment }) => !isAdyenPayment);
  }

  get adyenPaymentOptions(): readonly AdyenPaymentOption[] {
    return this.options.filter((option) => option instanceof AdyenPaymentOption);
  }

  /** False when none of the options can be used. */
  updateFromServer = flow(function* (
    this: PaymentOptions,
    { price, balance, description, options }: PaymentOptionsJson,
    cartId: string | number | null,
  ) {
    this.price = readPrice(price);
    this.balance = readPrice(balance);
    this.description = description;
    const usable: PaymentOption[] = [];
    // One after the other: the wallet answers one question at a time.
    for (const option of options) {
      if (!isKnown(option) || (!this.balance && typesThatSendTheSum.includes(option.type))) continue;
      if (!(yield* wait(this.isValidPaymentType(option)))) continue;
      const known = createPaymentOption(option, this, cartId);
      if (known) usable.push(known);
    }
    this.options = usable;
    const [first] = usable;
    if (!first) return false;
    yield* wait(this.changeSelectedPaymentOption(first));
    return true;
  });

  async isValidPaymentType(option: PaymentOptionJson): Promise<boolean> {
    if (!isKnown(option)) return false;
    const { type, config } = option;
    const { isSandbox } = config as { isSandbox?: boolean };
    if (!this.configStore.isSandboxPaymentAllowed && isSandbox === true && !typesShownAsTests.includes(type))
      return false;
    if (type === PaymentType.ADYEN_APPLEPAY) return false;
    return type !== PaymentType.GOOGLE_PAY || this.isWalletReady(new GooglePayConfig(config));
  }

  /** Each choice of a card option gets a new session, also of the one that was chosen before. */
  changeSelectedPaymentOption = flow(function* (this: PaymentOptions, option: PaymentOption) {
    this.selectedPaymentOption = option;
    this.adyenPaymentOptions.forEach((other) => other.clearSessionData());
    if (option instanceof AdyenPaymentOption) yield* wait(option.getSessionData());
  });

  /**
   * Ends when the selected option can start, and when that can't be expected any more. False once another one was chosen
   * or the list is left.
   */
  awaitDropIn = flow(function* (this: PaymentOptions) {
    const { selectedPaymentOption: option } = this;
    if (!(option instanceof AdyenPaymentOption) || option.startPayment) return true;
    const isWanted = () => this.isAwaitingDropIn && this.selectedPaymentOption === option && !this.isGivenUp;
    this.isAwaitingDropIn = true;
    // The session may have been lost with the connection.
    void option.getSessionData();
    yield* wait(when(() => !option.isSessionComing || !isWanted()));
    if (option.config.session) {
      yield* wait(waitWithPatience(when(() => option.isStartPaymentMethodSet || !isWanted())));
    }
    const canStart = isWanted();
    this.isAwaitingDropIn = false;
    return canStart;
  });

  /** Also for the question whether to pay later: the form would come up over it. */
  stopAwaitingDropIn(): void {
    this.isAwaitingDropIn = false;
  }

  openGate(): void {
    if (!this.isGivenUp) router.navigate('/payment/webview-gate');
  }

  openList(): void {
    if (!this.isGivenUp) router.navigate('/payment/providers');
  }

  /** The payment's screens lead on once one of them is in front. */
  confirm(): void {
    this.isConfirmed = true;
    otherPages.tell('payment');
  }

  /** Takes the place of the screen in front. */
  showAsPaid(): void {
    this.isPaid = true;
    if (!this.isGivenUp) router.replace('/payment/success');
  }

  /** Nothing is due. */
  endAsFree(): void {
    this.clear();
    this.isPaid = true;
    if (!this.isGivenUp) router.navigate('/payment/success');
  }

  showError(): void {
    if (!this.isGivenUp) router.replace('/payment/error');
  }

  giveUp(): void {
    this.isGivenUp = true;
  }

  clear(): void {
    this.price = null;
    this.balance = null;
    this.description = '';
    this.options = [];
    this.selectedPaymentOption = null;
  }

  private async isWalletReady({ cardBrands, authMethods }: GooglePayConfig): Promise<boolean> {
    try {
      wallet.setEnvironment('PRODUCTION');
      return await wallet.isReadyToPay(cardBrands, authMethods);
    } catch (error) {
      this.services.errorTracking.logWarning(error);
      return false;
    }
  }
}
