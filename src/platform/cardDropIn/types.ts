import type { ReactNode } from 'react';

interface CardCheckoutConfig {
  readonly environment: string;
  readonly clientKey: string;
  /** An address of the app, for banks that confirm a payment on a page of their own. */
  readonly returnUrl: string;
  readonly locale: string;
  readonly countryCode: string;
  /** In hundredths. */
  readonly amount: { readonly value: number; readonly currency: string };
  /** Settings of single payment methods. */
  readonly [method: string]: unknown;
}

/** Made by the shop for one attempt to pay. */
export interface CardSession {
  readonly id: string;
  readonly sessionData: string;
}

export interface CardResult {
  /** "Authorised", "Refused", "Cancelled" or another of the vendor's codes. */
  readonly resultCode: string;
}

export interface CardError {
  /** "canceledByShopper", "sessionError" or another of the vendor's codes. */
  readonly errorCode: string;
  readonly message: string;
}

/** The open drop-in. */
export interface CardDropIn {
  hide(isSuccess: boolean): void;
}

export interface CardCheckoutProps {
  readonly config: CardCheckoutConfig;
  readonly session: CardSession;
  readonly onComplete: (result: CardResult, dropIn: CardDropIn) => void;
  readonly onError: (error: CardError, dropIn: CardDropIn) => void;
  readonly children: ReactNode;
}

export interface CardCheckout {
  readonly paymentMethods: readonly string[];
  /** "dropin" offers all methods of the session. */
  start(method: string): void;
}
