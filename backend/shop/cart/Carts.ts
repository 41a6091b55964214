import { randomUUID } from 'node:crypto';
import { Refusal } from '../../http/Router';
import type { State } from '../../state/State';
import type { Account } from '../accountTypes';
import { allProducts, virtualProductHash } from '../offer/catalogue';
import { regionOf, type ShopRegion } from '../regions';
import { cartNumber } from './cartDocument';
import type { Cart, Order, SelectionRow } from './types';

/** One open cart for each account, and those that were ordered. */
export class Carts {
  constructor(private readonly state: State) {}

  open({ profile }: Account, region: ShopRegion): Cart {
    const known = this.state.data.carts.find((cart) => cart.accountId === profile.id && cart.status === 'open');
    const cart = known ?? this.add(profile.id, region.code, []);
    this.state.change(() => (cart.region = region.code));
    return cart;
  }

  /** Ordered carts, the newest first. */
  purchased({ profile }: Account): Cart[] {
    return this.state.data.carts.filter((cart) => cart.accountId === profile.id && cart.status !== 'open').toReversed();
  }

  purchasedById(account: Account, id: string | undefined): Cart {
    const cart = this.purchased(account).find((candidate) => String(candidate.id) === id);
    if (!cart) throw new Refusal(404, { error: 'There is no such cart.' });
    return cart;
  }

  byNumber(number: string): Cart | undefined {
    return this.state.data.carts.find((cart) => cartNumber(cart) === number && cart.status !== 'open');
  }

  select(cart: Cart, rows: SelectionRow[]): void {
    this.state.change(() => {
      for (const { orderId, uuid, selected } of rows) {
        const order = cart.orders.find((candidate) => candidate.id === orderId || candidate.uuid === uuid);
        if (order) order.selected = selected;
      }
    });
  }

  addOrder(cart: Cart, order: Pick<Order, 'uuid' | 'virtualProductHash' | 'source'>): void {
    const id = this.state.nextId();
    this.state.change(() => {
      // A project that comes back from the editor keeps its place and its quantity.
      const known = cart.orders.find(({ uuid }) => uuid === order.uuid);
      if (known) Object.assign(known, order, { selected: true, isOrderable: false });
      else cart.orders.push({ ...order, id, quantity: 1, selected: true, addons: [], isOrderable: false });
    });
  }

  addWebOrder(account: Account): void {
    const cart = this.open(account, regionOf(''));
    this.state.change(() => cart.orders.push(this.createOrder(0, true)));
  }

  /** For histories of any length. The newest order waits for its payment, older ones are further. */
  fillHistory({ profile }: Account, count: number, isExpress = false): void {
    this.state.change((data) => {
      data.carts = data.carts.filter((cart) => cart.accountId !== profile.id || cart.status === 'open');
    });
    const stages = ['waitingForPayment', 'payed', 'inRealisation', 'canceled', 'finished', 'delivered'] as const;
    const { firstName, lastName, street, houseNumber, city, postCode, phone } = profile;
    const address = { firstName, lastName, street, houseNumber, city, postCode, phone, companyName: null };
    const region = this.state.data.carts.find(({ accountId }) => accountId === profile.id)?.region ?? 'gb';
    for (let rank = count - 1; rank >= 0; rank -= 1) {
      // Only some products can be made in time for the express courier; the first one can.
      const orders = isExpress ? [this.createOrder(0)] : [this.createOrder(rank), this.createOrder(rank + 1)];
      const cart = this.add(profile.id, region, orders);
      cart.delivery = { providerId: isExpress ? 2 : 1, address, pickupPoint: null, alternativePickupPoint: null };
      const age = rank * 5 * 24 * 60 * 60 * 1000;
      this.state.change(() => {
        cart.status = stages[rank % stages.length]!;
        cart.orderedAt = new Date(Date.now() - age).toISOString();
        cart.paymentName = cart.status === 'waitingForPayment' ? null : 'BLIK';
      });
    }
  }

  removeOrder(cart: Cart, id: number): void {
    this.state.change(() => {
      cart.orders = cart.orders.filter((order) => order.id !== id);
      cart.promoCodes = cart.promoCodes.filter(({ orderId }) => orderId !== id);
    });
  }

  change(action: () => void): void {
    this.state.change(action);
  }

  /** The selected orders are bought; the others go on in a new cart, which is the answer. */
  complete(cart: Cart): Cart {
    const left = cart.orders.filter(({ selected }) => !selected);
    this.state.change(() => {
      cart.orders = cart.orders.filter(({ selected }) => selected);
      cart.status = 'waitingForPayment';
      cart.orderedAt = new Date().toISOString();
    });
    return this.add(cart.accountId, cart.region, left);
  }

  pay(cart: Cart, paymentName: string): void {
    this.state.change(() => Object.assign(cart, { status: 'payed', paymentName }));
  }

  private createOrder(index: number, isWeb = false): Order {
    const formats = allProducts.flatMap((product) => product.formats);
    return {
      id: this.state.nextId(),
      uuid: randomUUID(),
      virtualProductHash: virtualProductHash(formats[index % formats.length]!),
      source: 'web',
      quantity: 1 + (index % 3),
      selected: true,
      addons: [],
      isOrderable: true,
      isWeb,
    };
  }

  private add(accountId: number, region: string, orders: Order[]): Cart {
    const cart: Cart = {
      id: this.state.nextId(),
      accountId,
      status: 'open',
      region,
      orderedAt: null,
      orders,
      delivery: null,
      expressDate: null,
      isInvoiceRequired: false,
      invoice: null,
      promoCodes: [],
      paymentName: null,
    };
    this.state.change((data) => data.carts.push(cart));
    return cart;
  }
}
