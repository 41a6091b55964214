export interface WalletRequest {
  readonly cardPaymentMethod: {
    readonly tokenizationSpecification: {
      readonly type: 'PAYMENT_GATEWAY';
      readonly gateway: string;
      readonly gatewayMerchantId: string;
    };
    readonly allowedCardNetworks: readonly string[];
    readonly allowedCardAuthMethods: readonly string[];
  };
  readonly transaction: {
    /** Decimal text. */
    readonly totalPrice: string;
    readonly totalPriceStatus: 'FINAL';
    readonly currencyCode: string;
  };
  readonly merchantName: string;
}

/** The phone's own wallet with the person's cards. */
export interface Wallet {
  setEnvironment(environment: 'TEST' | 'PRODUCTION'): void;
  isReadyToPay(cardNetworks: readonly string[], authMethods: readonly string[]): Promise<boolean>;
  /** Answers the payment token. Rejects when the payer closes the wallet. */
  requestPayment(request: WalletRequest): Promise<string>;
}
