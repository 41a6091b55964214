import { id, object } from '@/common/schema';
import { Order, type OrderJson, readOrderValues } from './Order';

const KnownOrder = object({ id });

/** The orders of an answer, read whole. Nobody can change or remove one without an id. */
export const readOrders = (list: readonly OrderJson[], currency: string) =>
  list.filter((json) => KnownOrder.matches(json)).map((json) => ({ json, values: readOrderValues(json, currency) }));

type ReadOrders = ReturnType<typeof readOrders>;

interface OrderLists {
  readonly orders: readonly Order[];
  readonly webOrders: readonly Order[];
}

/** Orders stay the same objects and keep their places for as long as they lie in the cart; new ones follow them. */
export function mergeOrders(
  current: OrderLists,
  answer: { readonly orders: ReadOrders; readonly webOrders: ReadOrders },
): OrderLists {
  const orders = keep(current.orders, answer.orders);
  const webOrders = keep(current.webOrders, answer.webOrders);
  const known = new Map([...orders, ...webOrders].map((order) => [order.id, order]));
  const update = (list: Order[], read: ReadOrders, isFromWeb: boolean) => {
    for (const { json, values } of read) {
      const order = known.get(json.id);
      if (order) {
        order.update(values);
      } else {
        const added = new Order(json, isFromWeb, values);
        known.set(added.id, added);
        list.push(added);
      }
    }
  };
  update(orders, answer.orders, false);
  update(webOrders, answer.webOrders, true);
  // A new list would make the whole screen look at it again.
  return {
    orders: isSame(current.orders, orders) ? current.orders : orders,
    webOrders: isSame(current.webOrders, webOrders) ? current.webOrders : webOrders,
  };
}

function keep(orders: readonly Order[], answer: ReadOrders): Order[] {
  const ids = new Set(answer.map(({ json }) => json.id));
  return orders.filter(({ id }) => ids.has(id));
}

const isSame = (before: readonly Order[], after: readonly Order[]) =>
  before.length === after.length && before.every((order, index) => order === after[index]);
