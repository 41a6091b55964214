import type { ApiResponse } from '@/services/api/ApiResponse';
import type { CartJson } from '@/stores/cart/CartJson';
import type { OrderJson } from '@/stores/cart/Order';
import { sampleCart, sampleOrder } from '@/stores/cart/sampleCart';
import { answer } from './fakeServices';

interface Body {
  readonly _state?: readonly { readonly orderId: number | null; readonly selected: boolean }[];
}

interface Request {
  readonly name: string;
  readonly body: Body;
  /** Answers as the shop does, or as told. */
  answer(response?: ApiResponse<never>): void;
}

/** A shop for tests. It works in the order in which it is asked, and answers when the test says so. */
export class SlowShop {
  cart: CartJson = sampleCart();
  readonly requests: Request[] = [];
  /** Whether it does its work only when it answers. */
  isLazy = false;

  readonly api = {
    getCart: (body: Body) => this.receive('getCart', body),
    addOrder: (body: Body & { readonly uuid: string }) =>
      this.receive('addOrder', body, () => {
        const id = 1 + Math.max(0, ...this.cart.orders.map((order) => order.id));
        this.change({ orders: [...this.cart.orders, sampleOrder(id, { uuid: body.uuid })] });
      }),
    updateOrder: (body: Body & { readonly data: Pick<OrderJson, 'id' | 'quantity'> }) =>
      this.receive('updateOrder', body, () => this.changeOrder(body.data.id, { quantity: body.data.quantity })),
    removeOrder: (id: number, body: Body) =>
      this.receive('removeOrder', body, () =>
        this.change({ orders: this.cart.orders.filter((order) => order.id !== id) }),
      ),
    toggleAddonForOrder: (
      body: Body & { readonly orderId: number; readonly option: string; readonly variant: unknown },
    ) =>
      this.receive('toggleAddon', body, () => {
        const order = this.cart.orders.find(({ id }) => id === body.orderId)!;
        const tick = <Group extends OrderJson['upselling']>(group: Group): Group => ({
          ...group,
          options: group.options.map((option) =>
            option.symbol === body.option ? { ...option, checked: body.variant === 'yes' } : option,
          ),
        });
        const improvements = order.improvements.map((group) => ({ ...tick(group), name: group.name }));
        this.changeOrder(order.id, { improvements, upselling: tick(order.upselling) });
      }),
    markProjectAsUploaded: (body: Body & { readonly uuid: string }) =>
      this.receive('markProjectAsUploaded', body, () => {
        const order = this.cart.orders.find(({ uuid }) => uuid === body.uuid)!;
        this.changeOrder(order.id, { isOrderable: true });
      }),
    updateDelivery: (body: Body & { readonly data: object }) =>
      this.receive('updateDelivery', body, () => this.change({ delivery: body.data })),
    updateInvoiceData: (body: Body & { readonly data: object }) =>
      this.receive('updateInvoiceData', body, () => this.change({ invoiceData: body.data, isInvoiceRequired: true })),
    applyPromoCode: (body: Body & { readonly code: string; readonly orderId: number | null }) =>
      this.receive('applyPromoCode', body, () => this.addPromoCode(body.code, body.orderId)),
    removeCartPromoCode: (code: string, body: Body) =>
      this.receive('removeCartPromoCode', body, () =>
        this.change({ promoCodes: this.cart.promoCodes.filter((other) => other.code !== code) }),
      ),
    getCartExclusions: async () => answer({ messages: [] }),
  };

  change(values: Partial<CartJson>): void {
    this.cart = { ...this.cart, ...values };
  }

  changeOrder(id: number, values: Partial<OrderJson>): void {
    const change = (order: OrderJson) => (order.id === id ? { ...order, ...values } : order);
    this.change({ orders: this.cart.orders.map(change), webOrders: this.cart.webOrders.map(change) });
  }

  addPromoCode(code: string, orderId: number | null): void {
    const promoCode = { code, orderId, isCartDiscount: orderId === null, title: code, description: '' };
    this.change({ promoCodes: [...this.cart.promoCodes, promoCode] });
  }

  receive(name: string, body: Body, work: () => void = () => undefined): Promise<ApiResponse> {
    const run = () => {
      for (const { orderId, selected } of body._state ?? []) if (orderId) this.changeOrder(orderId, { selected });
      work();
      return this.cart;
    };
    const done = this.isLazy ? null : run();
    return new Promise((resolve) => {
      const request: Request = {
        name,
        body,
        answer: (response) => {
          this.requests.splice(this.requests.indexOf(request), 1);
          resolve(response ?? answer(done ?? run()));
        },
      };
      this.requests.push(request);
    });
  }
}
