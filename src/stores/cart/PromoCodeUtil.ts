import { Price, type PriceJson } from '@/common/offer/Price';
import { readEach } from '@/common/readEach';
import { t, type TextKey } from '@/i18n/t';
import { Order, type OrderJson } from './Order';

/** Why the shop refuses a promo code. */
export const PromoCodeServerValidationCode = {
  INVALID_CODE: 1000,
  CODE_QUANTITY_USED: 1001,
  ORDER_CODE_CANNOT_BE_ADDED_IF_CART_CODE_IS_ADDED: 1002,
  CODE_USED: 1003,
  ALREADY_ASSIGNED: 1004,
  CART_CODE_CANNOT_BE_ADDED_IF_ORDER_CODE_IS_ADDED: 1005,
  CART_CODE_EXPIRED: 1006,
  CARD_CODE_USED: 1007,
  ORDER_CODE_EXPIRED: 1008,
  CODE_DOESNT_MATCH_ANY_PRODUCT: 1009,
  CART_VALUE_IS_BELOW_MINIMUM: 1010,
  CART_HAS_ALREADY_DISCOUNT: 17001,
  CODE_NOT_MATCHED_TO_ANY_PRODUCT: 17009,
  CODE_REQUIRES_NEWSLETTER_SUBSCRIPTION: 17011,
  ONLY_NEW_CLIENTS_CODE: 17013,
} as const;

type Code = (typeof PromoCodeServerValidationCode)[keyof typeof PromoCodeServerValidationCode];

const messages: Record<Code, TextKey> = {
  1000: 'promoCode:invalidCodeError.text',
  1001: 'promoCode:codeQuantityUsedError.text',
  1002: 'promoCode:orderCodeCannotBeAddedIfCartCodeIsAddedError.text',
  1003: 'promoCode:codeUsedError.text',
  1004: 'promoCode:alreadyAssignedError.text',
  1005: 'promoCode:cartCodeCannotBeAddedIfOrderCodeIsAddedError.text',
  1006: 'promoCode:cartCodeExpiredError.text',
  1007: 'promoCode:cardCodeUsedError.text',
  1008: 'promoCode:orderCodeExpiredError.text',
  1009: 'promoCode:codeDoesntMatchAnyProductError.text',
  1010: 'promoCode:cartValueIsBelowMinimumRequired.text',
  17001: 'promoCode:cartHasAlreadyDiscountError.text',
  17009: 'promoCode:codeNotMatchedToAnyProductError.text',
  17011: 'promoCode:codeRequiresNewsletterSubscriptionError.text',
  17013: 'promoCode:onlyNewClientsCodeError.text',
};

// A code that arrives as text is none of these.
const isKnown = (code: unknown): code is Code => typeof code === 'number' && Object.hasOwn(messages, code);

/** What the shop says about a code before it is applied. */
export interface PromoCodeVerification {
  readonly isCartDiscount: boolean;
  readonly isPercentage: boolean;
  /** That the code fits. */
  readonly orders: readonly OrderJson[];
  /** How many orders may still have it; -1 for any number. */
  readonly quantityLeft: number;
  readonly activationPrice: PriceJson;
}

/** The same for the screen on which people pick the orders. */
export interface PromoCodeInfo extends Omit<PromoCodeVerification, 'orders' | 'activationPrice'> {
  /** Not those of the cart, and none of them selected. */
  readonly orders: readonly Order[];
  readonly activationPrice: Price;
}

export const PromoCodeUtil = {
  getErrorMessage: (code?: number | null): string => t(isKnown(code) ? messages[code] : 'promoCode:unknownError.text'),

  /** Reads the parameters of the picker's route. Null when they can't be read. */
  mapVerifyPromoCodeResponseToPromoCodeInfo({
    promoCodeInfo,
  }: {
    readonly promoCodeInfo?: string;
  }): PromoCodeInfo | null {
    if (!promoCodeInfo) return null;
    try {
      const verification = JSON.parse(promoCodeInfo) as PromoCodeVerification;
      if (!Array.isArray(verification.orders)) return null;
      return {
        ...verification,
        activationPrice: new Price(verification.activationPrice),
        orders: readEach(verification.orders, (json) => new Order({ ...json, selected: false }, false)),
      };
    } catch {
      return null;
    }
  },
};
