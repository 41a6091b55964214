import { flow, makeAutoObservable } from 'mobx';
import type { ImageSource } from '@/common/offer/ImageSource';
import { wait } from '@/common/wait';
import { redactPrivateData } from '@/common/redactPrivateData';
import { Env } from '@/services/config/Env';
import { PaymentErrors } from './PaymentErrors';
import type { KnownPaymentOptionJson } from './paymentSchemas';
import type { PaymentType } from './PaymentType';
import { readOption } from './readOption';
import type { PaymentOption, PaymentOptionOwner } from './types';

interface IMojeConfig {
  /** The shop's number at the gate. */
  readonly id?: string | number;
  readonly isSandbox?: boolean;
  readonly serviceId?: unknown;
  /** In hundredths; goes out as it came. */
  readonly amount?: unknown;
  readonly currency?: unknown;
  /** The order's number at the gate. */
  readonly control?: unknown;
  readonly visibleMethod?: unknown;
  readonly validTo?: unknown;
  readonly firstname?: string | null;
  readonly lastname?: string | null;
  readonly email?: string | null;
  /** Lets this one payment begin. */
  readonly authorization?: string;
}

interface GateAnswer {
  readonly payment?: { readonly url?: string };
}

/** Registers the payment at the gate, which answers with the address of its page. */
export class IMojePaymentOption implements PaymentOption {
  readonly id: string | number;
  readonly name: string;
  readonly type: PaymentType;
  readonly icon: ImageSource | null;
  readonly config: IMojeConfig;
  readonly isAdyenPayment = false;
  paymentUrl: string | null = null;

  constructor(
    json: KnownPaymentOptionJson,
    readonly paymentOptions: PaymentOptionOwner,
    readonly cartId: string | number | null,
  ) {
    ({ id: this.id, name: this.name, type: this.type, icon: this.icon } = readOption(json));
    this.config = json.config as IMojeConfig;
    makeAutoObservable<this, 'getCustomer'>(
      this,
      { paymentOptions: false, icon: false, config: false, getCustomer: false },
      { autoBind: true },
    );
  }

  /** Throws before any request to the gate when that would miss somebody's name. */
  startPayment = flow(function* (this: IMojePaymentOption, isAwaited = () => !this.paymentOptions.isGivenUp) {
    const { paymentOptions, cartId } = this;
    const { services } = paymentOptions;
    const customer = yield* this.getCustomer();
    if (!isAwaited()) return false;
    try {
      const { address, body, headers } = this.createRequest(customer);
      const response = yield* wait(services.api.postFromUrl<GateAnswer>(address, body, { headers }));
      // Nobody has seen the gate's page: the next press registers another payment.
      if (!isAwaited()) return false;
      if (!response.ok) throw new Error(JSON.stringify(redactPrivateData(response.data)));
      const url = response.data?.payment?.url;
      if (!url) throw new Error('The payment gate answered without a page');
      this.paymentUrl = url;
      paymentOptions.openGate();
      return true;
    } catch (error) {
      services.errorTracking.logError(error, { cartId });
      paymentOptions.showError();
      return false;
    }
  });

  private *getCustomer() {
    const { config } = this;
    const { userStore } = this.paymentOptions;
    const isKnown = config.firstname && config.lastname && config.email;
    // The account may have got lost when the app started.
    if (!isKnown && !userStore.user && !(yield* wait(userStore.fetchUser()))) throw new Error(PaymentErrors.NOT_READY);
    const { user } = userStore;
    const firstName = config.firstname || user?.firstName;
    const lastName = config.lastname || user?.lastName;
    const email = config.email || user?.email;
    if (!firstName || !lastName || !email) throw new Error(PaymentErrors.EMPTY_USER_DATA);
    return { firstName, lastName, email };
  }

  private createRequest(customer: object) {
    const { config } = this;
    const gate = config.isSandbox ? Env.IMOJE_SANDBOX_GATE_URL : Env.IMOJE_GATE_URL;
    return {
      address: `${gate}/merchant/${encodeURIComponent(config.id ?? '')}/payment`,
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        Authorization: `Bearer ${config.authorization}`,
      },
      body: {
        serviceId: config.serviceId,
        amount: config.amount,
        currency: config.currency,
        orderId: config.control,
        visibleMethod: config.visibleMethod,
        validTo: config.validTo,
        successReturnUrl: `${Env.SHOP_WEB_URL}/?status=ok`,
        failureReturnUrl: `${Env.SHOP_WEB_URL}/?status=fail`,
        customer,
      },
    };
  }
}
