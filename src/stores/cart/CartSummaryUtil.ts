/*
 * Turns the code of a refused cart into a translated text. A known number picks its own text key;
 * any other value gets a general text that carries the code along.
 */
import { t, type TextKey } from '@/i18n/t';

/** Why the shop refuses to complete a cart. */
export const CartSummaryServerValidationCode = {
  DURING_EDITION: 124,
  OVERDUE_PROJECT: 147,
  UNORDERABLE: 149,
  PRICE_ERROR: 306,
  CART_ALREADY_ORDERED: 311,
  NON_MOBILE_PROJECTS: 316,
  PROMO_CODE_REQUIRES_EXACT_QUANTITY: 341,
  PROMO_CODE_EXPIRED: 368,
  WRONG_POST_CODE: 380,
  CROSS_SELLING_ERROR: 391,
  INACTIVE_PROMO_CODE: 420,
  SYSTEM_NUMBER_ERROR: 425,
  PROMO_CODE_ALREADY_USED: 427,
  PROMO_CODE_ONLY_FOR_NEW_CLIENTS: 428,
  PROMO_CODE_REQUIRES_NEWSLETTER_SUBSCRIPTION: 17011,
} as const;

/**
 * The union of the numbers themselves, 124 | 147 and so on. Without `as const` above it would
 * widen to number, and the table below could miss codes unnoticed.
 */
type Code = (typeof CartSummaryServerValidationCode)[keyof typeof CartSummaryServerValidationCode];

/**
 * A code added above doesn't compile until it has a text here.
 */
const messages: Record<Code, TextKey> = {
  124: 'cartSummary:duringEditionError.text',
  147: 'cartSummary:projectErrorExpired.text',
  149: 'cartSummary:unorderableError.text',
  306: 'cartSummary:priceError.text',
  311: 'cartSummary:alreadyOrderedError.text',
  316: 'cartSummary:nonMobileProjectsError.text',
  341: 'cartSummary:promoCodeRequiresExactQuantity.text',
  368: 'cartSummary:promoCodeExpiredError.text',
  380: 'cartSummary:wrongPostCodeError.text',
  391: 'cartSummary:crossSellingError.text',
  420: 'cartSummary:inactivePromoCodeError.text',
  425: 'cartSummary:systemNumberError.text',
  427: 'cartSummary:promoCodeAlreadyUsedError.text',
  428: 'cartSummary:promoCodeOnlyForNewClientsError.text',
  17011: 'cartSummary:promoCodeRequiresNewsletterSubscription.text',
};

// A code that arrives as text is none of these.
const isKnown = (code: unknown): code is Code => typeof code === 'number' && Object.hasOwn(messages, code);

export const CartSummaryUtil = {
  isKnownCode: isKnown,

  // 311 gives the text for a cart already ordered, 999 the general one with 999 in it. Null is
  // passed on as undefined.
  getErrorMessage: (code?: number | null): string =>
    isKnown(code) ? t(messages[code]) : t('cartSummary:unknownError.text', { code: code ?? undefined }),
};
