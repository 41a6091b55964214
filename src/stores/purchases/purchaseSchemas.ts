import { ImageSchema } from '@/common/offer/ImageSource';
import { anything, array, boolean, id, type Infer, number, object, records, string } from '@/common/schema';

/** An amount that is no number shows as no price, like in the cart. The order is there all the same. */
const PriceSchema = object({ value: number.or(NaN), currency: string });

const PaymentSchema = object({ icon: ImageSchema.or(null), name: string.or('') });

const PurchasedOrderSchema = object({
  id: id.or(null),
  name: string.or(''),
  sumPrice: PriceSchema,
  quantity: number.or(0),
  pages: id.or(null),
  thumb: string.or(null),
  uuid: anything,
  project: anything,
});

const PurchasedCartSchema = object({
  id: number,
  status: string.or(null),
  orderedAt: object({ value: string }).or(null),
  cartNumber: id.or(''),
  isPayable: boolean.or(false),
  payment: PaymentSchema.or(null),
  orders: array(PurchasedOrderSchema),
  webOrders: array(PurchasedOrderSchema),
});

/** A cart that can't be read costs only itself. */
export const PurchasedCartsSchema = records(PurchasedCartSchema).orNothing();

export const PurchasedCartDetailsSchema = object({
  prices: object({
    sum: PriceSchema,
    orders: PriceSchema,
    balance: PriceSchema,
    delivery: PriceSchema,
    discountsSum: PriceSchema.nullable().optional(),
  }),
  // Both are read by the records that the cart has for them.
  invoiceData: anything,
  delivery: object({}),
  payment: PaymentSchema.or(null),
});

export type PaymentJson = Infer<typeof PaymentSchema>;
export type PurchasedCartJson = Infer<typeof PurchasedCartSchema>;
export type PurchasedCartDetailsJson = Infer<typeof PurchasedCartDetailsSchema>;
