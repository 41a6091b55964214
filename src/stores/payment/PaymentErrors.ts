/** Messages by which errors are told apart; nobody reads them. */
export const PaymentErrors = {
  EMPTY_USER_DATA: 'paymentError:emptyUserData',
} as const;
