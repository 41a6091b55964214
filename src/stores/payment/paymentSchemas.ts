import { ImageSchema } from '@/common/offer/ImageSource';
import { anything, id, type Infer, number, object, records, string } from '@/common/schema';
import type { PaymentType } from './PaymentType';

const PriceSchema = object({ value: number, currency: string });

const PaymentOptionSchema = object({
  id,
  name: string,
  /** Compared with the codes of `PaymentType` later on: other types are left out. */
  type: anything,
  icon: ImageSchema.or(undefined),
  /** Each way to pay reads its own. */
  config: object({}).or({}),
});

export const PaymentOptionsSchema = object({
  price: PriceSchema.or(null),
  balance: PriceSchema.or(null),
  description: string.or(''),
  options: records(PaymentOptionSchema),
});

/** What the shop sends for all ways to pay of a cart. */
export type PaymentOptionsJson = Infer<typeof PaymentOptionsSchema>;
export type PaymentOptionJson = Infer<typeof PaymentOptionSchema>;
/** One that the app knows. */
export type KnownPaymentOptionJson = PaymentOptionJson & { readonly type: PaymentType };
