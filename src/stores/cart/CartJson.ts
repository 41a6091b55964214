import type { InvoiceDataJson } from './InvoiceData';
import type { OrderJson } from './Order';
import type { PricesJson } from './Prices';
import type { PromoCodeJson } from './PromoCode';

/** The whole cart, as every request that changes it answers it. */
export interface CartJson {
  readonly id: number;
  readonly clientId: number;
  readonly cartNumber: string;
  readonly orders: readonly OrderJson[];
  readonly webOrders: readonly OrderJson[];
  readonly prices: PricesJson;
  /** The owner of the store reads it. */
  readonly delivery?: object | null;
  readonly defaultDeliveryDateFrom?: string | null;
  readonly defaultDeliveryDateTo?: string | null;
  readonly isInvoiceRequired: boolean;
  readonly invoiceData?: InvoiceDataJson | null;
  readonly promoCodes: readonly PromoCodeJson[];
}
