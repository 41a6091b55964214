import { anything, array, boolean, id, type Infer, number, object, records, string } from '@/common/schema';

/** An amount that is no number shows as no price, like in the cart. The order is there all the same. */
const PriceSchema = object({ value: number.or(NaN), currency: string });

const PaymentSchema = object({
  icon: object({ src: string, timestamp: object({ value: string }).nullable().optional() })
    .nullable()
    .optional(),
  name: string,
});

const PurchasedOrderSchema = object({
  id: id.or(null),
  name: string,
  sumPrice: PriceSchema,
  quantity: number.or(0),
  pages: id.nullable().optional(),
  thumb: string.nullable().optional(),
  uuid: anything,
  project: anything,
});

const PurchasedCartSchema = object({
  id: number,
  status: string.nullable().optional(),
  orderedAt: object({ value: string }).nullable().optional(),
  cartNumber: id.nullable().optional(),
  isPayable: boolean.nullable().optional(),
  payment: PaymentSchema.nullable().optional(),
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
  payment: PaymentSchema.nullable().optional(),
});

export type PaymentJson = Infer<typeof PaymentSchema>;
export type PurchasedCartJson = Infer<typeof PurchasedCartSchema>;
export type PurchasedCartDetailsJson = Infer<typeof PurchasedCartDetailsSchema>;
