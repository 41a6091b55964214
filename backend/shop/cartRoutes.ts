import { Router } from '../http/Router';
import type { Accounts } from './Accounts';
import { regionOf } from './regions';

/** The cart. Only its empty form exists so far: nothing can be put in yet. */
export function cartRoutes(accounts: Accounts): Router {
  return new Router().on('POST /cart', (call) => {
    const { profile } = accounts.signedIn(call);
    const zero = { value: 0, currency: regionOf(call.header('domain')).currency };
    return {
      id: profile.id,
      clientId: profile.id,
      cartNumber: `K-${String(profile.id).padStart(6, '0')}`,
      orders: [],
      webOrders: [],
      prices: { sum: zero, orders: zero, balance: zero, delivery: zero, discountsSum: null },
      delivery: null,
      defaultDeliveryDateFrom: null,
      defaultDeliveryDateTo: null,
      isInvoiceRequired: false,
      invoiceData: null,
      promoCodes: [],
    };
  });
}
