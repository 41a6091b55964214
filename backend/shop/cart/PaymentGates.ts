import { randomUUID } from 'node:crypto';
import { type Call, Refusal } from '../../http/Router';
import type { Image, Price } from '../offer/types';
import type { Language } from '../regions';
import { shopTexts } from '../texts/shopTexts';
import { cartNumber } from './cartDocument';
import type { Cart } from './types';

interface PaymentOption {
  id: number;
  name: string;
  /** The app compares it as text. */
  type: string;
  icon: Image;
  config: object;
}

const ids = { rest: 1, form: 2, wallet: 3, card: 4, approval: 5, restSandbox: 6 };
/** Further methods of the card vendor: their names, and the shop's codes for them. */
const cardMethods: Record<number, [name: string, type: string]> = {
  [ids.card]: ['Card', '31'],
  7: ['Google Pay, card form', '34'],
  8: ['Sofort', '36'],
  9: ['Open banking', '52'],
  10: ['Klarna', '65'],
};

/** By the name of the way to pay; all others are paid at a bank. */
const icons: Record<string, string> = {
  BLIK: 'phone',
  'BLIK, test version': 'phone',
  'Google Pay': 'wallet',
  'Google Pay, card form': 'wallet',
  Card: 'card',
  Klarna: 'later',
  PayPal: 'account',
};

/** What customers see of a way to pay, which has its English name here. */
export const describePayment = (name: string, language: Language, origin: string): { name: string; icon: Image } => ({
  name: shopTexts[language].payments[name] ?? name,
  icon: { src: `${origin}/pictures/icon-pay-${icons[name] ?? 'bank'}.webp`, timestamp: null },
});

/** What the shop has agreed with its payment gates, for payments that are under way. */
export class PaymentGates {
  /** By the secret that lets the app start a payment, or by the id of a card session. */
  private readonly started = new Map<string, { cart: string; cents: number }>();
  /** What is due for each order, in hundredths: a gate takes no other sum. */
  private readonly due = new Map<string, number>();

  options(cart: Cart, sum: Price, language: Language, origin: string): PaymentOption[] {
    this.due.set(cartNumber(cart), Math.round(sum.value * 100));
    const option = (id: number, name: string, type: string, config: object) => {
      return { id, type, config, ...describePayment(name, language, origin) };
    };
    const wallet = {
      gpGateway: 'local',
      gpGatewayMerchantId: '4310',
      gpMerchantName: 'Local shop',
      gpCurrencyCode: sum.currency,
      gpAuthMethods: ['PAN_ONLY', 'CRYPTOGRAM_3DS'],
      gpCardBrands: ['VISA', 'MASTERCARD'],
    };
    const rest = {
      id: 'local',
      isSandbox: false,
      serviceId: 'local-service',
      control: cartNumber(cart),
      // The gate counts in hundredths.
      amount: Math.round(sum.value * 100),
      currency: sum.currency,
      visibleMethod: ['blik', 'card', 'pbl'],
      validTo: null,
      authorization: this.start(cart, sum),
    };
    return [
      option(ids.rest, 'BLIK', '39', rest),
      option(ids.form, 'Online transfer', '1', { urlc: `${origin}/gates/notify` }),
      option(ids.wallet, 'Google Pay', '29', { type: 'wallet', data: wallet }),
      ...Object.entries(cardMethods).map(([id, [name, type]]) =>
        option(Number(id), name, type, this.card(cart, sum, Number(id))),
      ),
      option(ids.approval, 'PayPal', '8', { isSandbox: true }),
      option(ids.restSandbox, 'BLIK, test version', '39', { ...rest, isSandbox: true }),
    ];
  }

  /** The settings of one option that are made afresh for every attempt. */
  config(optionId: string, cart: Cart, sum: Price, { origin, header }: Call): object {
    if (Object.hasOwn(cardMethods, optionId)) return this.card(cart, sum, Number(optionId), origin);
    if (optionId !== String(ids.approval)) throw new Refusal(404, { error: 'There is no such payment.' });
    // The way back opens the app by its own scheme, which is the brand's name: that of "pl.quillmere.example" is "quillmere".
    const brand = /([a-z]+)\.[a-z]+$/.exec(header('domain'))?.[1] ?? 'quillmere';
    return { isSandbox: true, gateway: { approvalUrl: `${origin}/gates/approval/${brand}/${this.start(cart, sum)}` } };
  }

  /** What was agreed: the cart's number, and the sum in hundredths. */
  agreed(key: string): { cart: string; cents: number } | undefined {
    return this.started.get(key);
  }

  /** In hundredths; nothing for an order that nobody has begun to pay. */
  dueFor(cart: string): number | undefined {
    return this.due.get(cart);
  }

  private start(cart: Cart, sum: Price): string {
    const key = randomUUID();
    this.started.set(key, { cart: cartNumber(cart), cents: Math.round(sum.value * 100) });
    return key;
  }

  /** With an origin there is a session, which tells the development card form where to report the result. */
  private card(cart: Cart, sum: Price, optionId: number, origin?: string) {
    const id = origin ? this.start(cart, sum) : '';
    const session = {
      id,
      sessionData: `${origin}/gates/card/${id}`,
      shopperLocale: 'en-GB',
      countryCode: 'PL',
      amount: { value: Math.round(sum.value * 100), currency: sum.currency },
      merchantAccount: 'local',
    };
    return {
      adyenEnvironment: 'test',
      clientKey: 'local',
      isSandbox: optionId !== ids.card,
      reference: cartNumber(cart),
      paymentMethod: {
        brands: ['visa', 'mc'],
        name: 'Card',
        type: 'scheme',
        configuration: { merchantId: 'local', merchantName: 'Local shop' },
      },
      session: origin ? session : null,
    };
  }
}
