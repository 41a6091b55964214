import type { ImageSource } from '@/common/offer/ImageSource';
import type { Price } from '@/common/offer/Price';
import type { AppServices } from '@/services/AppServices';
import type { PaymentType } from './PaymentType';

type Id = string | number;

/** Who pays. The signed-in person's account may lack everything but the address for e-mails. */
export interface Buyer {
  readonly email: string | null;
  readonly firstName: string | null;
  readonly lastName: string | null;
  readonly street: string | null;
  readonly houseNumber: string | null;
  readonly city: string | null;
  readonly postCode: string | null;
  readonly phone: string | null;
}

export interface BuyerSource {
  readonly user: Buyer | null;
  /** Tells whether the account is there now. */
  fetchUser(): Promise<boolean>;
}

/** What a way to pay asks of the list that holds it. */
export interface PaymentOptionOwner {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  readonly userStore: BuyerSource;
  /** What is still due. */
  readonly balance: Price | null;
  readonly description: string;
  /** The money is there: the payment's screens lead on by themselves. */
  confirm(): void;
  /** The person has left the payment for later, or ended it. From then on the three below open nothing. */
  readonly isGivenUp: boolean;
  openGate(): void;
  showAsPaid(): void;
  showError(): void;
}

/** One way to pay a cart. */
export interface PaymentOption {
  readonly id: Id;
  readonly name: string;
  readonly type: PaymentType;
  readonly icon: ImageSource | null;
  /** Runs in the card vendor's drop-in, inside the list of options. */
  readonly isAdyenPayment: boolean;
  /** The page that the gate shows. */
  readonly paymentUrl?: string | null;
  /**
   * Tells whether the payment began. A card option has none until its drop-in is ready. Answers that come when nobody
   * awaits them any more, as over the question whether to pay later, open nothing.
   */
  readonly startPayment?: (isAwaited?: () => boolean) => PromiseLike<boolean>;
}
