/** Messages by which errors are told apart; nobody reads them. */
export const PaymentErrors = {
  EMPTY_USER_DATA: 'paymentError:emptyUserData',
  /** The card vendor's drop-in isn't there yet, or the account isn't. */
  NOT_READY: 'paymentError:notReady',
} as const;
