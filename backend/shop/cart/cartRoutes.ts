/*
 * Answers the app's requests about the cart that is still open. Apart from the promo code check,
 * the product messages and an invoice sent for a cart already ordered, a request runs through
 * onCart: sign in, open the cart of the region, take over the selection, run the action, answer
 * with the whole cart. Actions refuse bad input first and then write inside carts.change or
 * through a method of Carts. The context and completeness helpers at the top are shared with
 * checkout, which tests the orders again before it accepts them.
 */
import { type Call, fieldsOf, Refusal, Router } from '../../http/Router';
import type { Controls } from '../../control/Controls';
import type { State } from '../../state/State';
import type { Accounts } from '../Accounts';
import { findByHash } from '../offer/catalogue';
import { regionOf } from '../regions';
import type { Carts } from './Carts';
import { type CartContext, cartDocument, isAddon, orderDocument } from './cartDocument';
import { deliveryOptions } from './deliveryOptions';
import { promoCode, verifyPromoCode } from './promoCodes';
import type { Cart, DeliveryAddress, Invoice, Order, PickupPoint, SelectionRow } from './types';

/**
 * The region comes from the domain header unless the caller passes one, as checkout does for carts
 * ordered earlier in another region.
 */
export const cartContext = (call: Call, state: State, region = regionOf(call.header('domain'))): CartContext => ({
  region,
  origin: call.origin,
  // The id can come straight from a request, so only own keys count: an id such as "constructor"
  // gives undefined, not something inherited from Object.prototype.
  project: (id) => (Object.hasOwn(state.data.projects, id) ? state.data.projects[id] : undefined),
});

/** Whether the lab has everything that it prints: the saved document, and each photo in it. */
export function isComplete({ data }: State, { uuid }: Order): boolean {
  // A project that is gone and one that was never saved both end as false, because neither has a
  // saved url.
  const save = Object.hasOwn(data.projects, uuid) ? data.projects[uuid]!.save : undefined;
  // A save without a photo list, or with an empty one, needs only its url. Otherwise a single
  // photo that is not listed makes the order incomplete.
  return Boolean(save?.url) && (save?.usedPhotosIds ?? []).every((id) => data.photos[id]?.listed);
}

/** Everything that changes the open cart. Each answer is the whole cart. */
export function cartRoutes(accounts: Accounts, carts: Carts, state: State, controls: Controls): Router {
  /** Runs `action` on the caller's cart after taking over what the app says is selected. */
  const onCart = (action: (cart: Cart, call: Call) => void) => (call: Call) => {
    const account = accounts.signedIn(call);
    // One context serves both opening and answering, so the cart is priced for the region in which
    // it was opened.
    const context = cartContext(call, state);
    const cart = carts.open(account, context.region);
    // A request without a body or without _state passes an empty list. This runs before the
    // action, so actions that look at selected orders see the app's latest choice, and the
    // selection is taken over even if the action then refuses.
    carts.select(cart, (call.body as { _state?: SelectionRow[] } | undefined)?._state ?? []);
    action(cart, call);
    return cartDocument(cart, context);
  };
  // Searches this cart only, so an order of another cart gets the same 404 as one that does not
  // exist.
  const orderIn = (cart: Cart, find: (order: Order) => boolean): Order => {
    const order = cart.orders.find(find);
    if (!order) throw new Refusal(404, { error: 'This order is not in the cart.' });
    return order;
  };
  // Path parameters are text while order ids are not, hence the conversion before comparing.
  const orderById = (cart: Cart, { params }: Call) => orderIn(cart, ({ id }) => String(id) === params.id);
  const orderByUuid = (cart: Cart, call: Call) => {
    const { uuid } = fieldsOf<{ uuid: string }>(call);
    return orderIn(cart, (order) => order.uuid === uuid);
  };

  // Kept apart from the route because the invoice route calls it only when no ordered cart
  // matches. The sent invoice replaces the old one whole, and sending it also switches the invoice
  // on.
  const updateInvoice = onCart((cart, call) => {
    const { data } = fieldsOf<{ data: Invoice }>(call);
    carts.change(() => Object.assign(cart, { invoice: data, isInvoiceRequired: true }));
  });

  return (
    new Router()
      .on(
        'POST /cart',
        onCart(() => undefined),
      )
      .on(
        'POST /cart/order/add',
        onCart((cart, call) => {
          const {
            uuid,
            virtualProductHash,
            sourceOfCreation = 'standard',
          } = fieldsOf<{
            uuid: string;
            virtualProductHash: string;
            sourceOfCreation?: string;
          }>(call);
          const project = cartContext(call, state).project(uuid);
          // A project whose ownerId is null belongs to nobody yet and may be ordered from any
          // account; otherwise the owner must be the account of the cart.
          const isForeign = project && project.ownerId !== null && project.ownerId !== cart.accountId;
          // An unknown project, somebody else's project and an unknown product share one answer,
          // so the app cannot tell them apart.
          if (!project || isForeign || !findByHash(virtualProductHash)) {
            throw new Refusal(422, { error: 'This project cannot be ordered.' });
          }
          carts.addOrder(cart, { uuid, virtualProductHash, source: sourceOfCreation });
        }),
      )
      .on(
        'POST /cart/order/:id/update',
        onCart((cart, call) => {
          const { quantity } = fieldsOf<{ data: { quantity: number } }>(call).data;
          // Refuses 0, 1.5 and the text "2" alike, before the order is looked up, so a bad
          // quantity gives 422 even for an unknown order.
          if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal(422, { error: 'Order at least one.' });
          const order = orderById(cart, call);
          carts.change(() => (order.quantity = quantity));
        }),
      )
      .on(
        'DELETE /cart/order/:id/delete',
        onCart((cart, call) => carts.removeOrder(cart, orderById(cart, call).id)),
      )
      .on(
        'POST /cart/order/:id/addon',
        onCart((cart, call) => {
          const { option, variant } = fieldsOf<{ option: string; variant: string }>(call);
          if (!isAddon(option)) throw new Refusal(422, { error: 'There is no such add-on.' });
          const order = orderById(cart, call);
          // Taking the add-on out first keeps it from being listed twice: with [a, b], "yes" for a
          // gives [b, a], and a second "yes" changes nothing more. Any variant other than "yes"
          // leaves it out.
          const others = order.addons.filter((symbol) => symbol !== option);
          carts.change(() => (order.addons = variant === 'yes' ? [...others, option] : others));
        }),
      )
      .on(
        'POST /cart/order/uploaded',
        onCart((cart, call) => {
          const order = orderByUuid(cart, call);
          // The app's word is not enough: the save and its photos are looked up in the state
          // before the order becomes orderable.
          if (!isComplete(state, order)) throw new Refusal(409, { error: 'The project is not saved with all photos.' });
          carts.change(() => (order.isOrderable = true));
        }),
      )
      .on(
        'POST /cart/order/changed',
        onCart((cart, call) => {
          const order = orderByUuid(cart, call);
          // The order stays in the cart but cannot be checked out until the app reports a complete
          // upload again.
          carts.change(() => (order.isOrderable = false));
        }),
      )
      .on('POST /cart/promo-code/verify', (call) => {
        // Does not use onCart, since the answer describes the code and not the cart. Nothing is
        // attached to the cart here; the add route does that.
        const account = accounts.signedIn(call);
        const context = cartContext(call, state);
        const cart = carts.open(account, context.region);
        const found = verifyPromoCode(fieldsOf<{ code: string }>(call).code, cart, account);
        return {
          isCartDiscount: found.isForCart,
          isPercentage: true,
          orders: found.orders.map((order) => orderDocument(order, cart, context)),
          quantityLeft: found.quantityLeft,
          activationPrice: { value: 0, currency: context.region.currency },
        };
      })
      .on(
        'POST /cart/promo-code/add',
        onCart((cart, call) => {
          const { code, orderId } = fieldsOf<{ code: string; orderId: number | null }>(call);
          const found = verifyPromoCode(code, cart, accounts.signedIn(call));
          // A code for the whole cart must come without an order, and a code for orders must name
          // one that it covers. If it covers orders 4 and 7, then orderId 9 or null is refused.
          const fits = found.isForCart ? orderId === null : found.orders.some(({ id }) => id === orderId);
          if (!fits) throw new Refusal(422, { error: 'The code does not match.', code: 17009 });
          // Stores the code as verifyPromoCode returns it, not as it was typed.
          carts.change(() => cart.promoCodes.push({ code: found.code, orderId }));
        }),
      )
      .on(
        'DELETE /cart/promo-code/:code/delete',
        onCart((cart, { params }) => {
          // Only asks whether the code exists at all. Deleting an existing code that the cart does
          // not hold leaves the list as it was, and one used on several orders is removed from
          // each of them.
          if (!promoCode(params.code ?? '')) throw new Refusal(404, { error: 'There is no such code.' });
          carts.change(() => (cart.promoCodes = cart.promoCodes.filter(({ code }) => code !== params.code)));
        }),
      )
      .on('POST /cart/invoice/update', (call) => {
        // Of a cart that is ordered already, as when the answer to the order got lost.
        const account = accounts.signedIn(call);
        // Read without onCart, because taking over the selection would already touch the open
        // cart.
        const rows = (call.body as { _state?: SelectionRow[] } | undefined)?._state ?? [];
        const ordered = carts
          .purchased(account)
          .find(({ orders }) => orders.some(({ id }) => rows.some((row) => row.selected && row.orderId === id)));
        // If an ordered cart holds order 12 and the app sends row 12 as selected, that cart is
        // returned and its invoice stays unchanged. Without such a row the open cart is updated.
        return ordered ? cartDocument(ordered, cartContext(call, state)) : updateInvoice(call);
      })
      .on(
        'POST /cart/delivery/update',
        onCart((cart, call) => {
          const { data } = fieldsOf<{
            data: {
              provider: { id: number } | null;
              deliveryAddress: DeliveryAddress | null;
              pickupPoint: PickupPoint | null;
              alternativePickupPoint: PickupPoint | null;
            };
          }>(call);
          const { region, origin } = cartContext(call, state);
          // Looked up among the options of the cart as it is now, so express is refused once a
          // selected product rules it out. A null provider matches none.
          const provider = deliveryOptions(cart, region, origin).find(({ id }) => id === data.provider?.id);
          // An address is needed even with a pickup point; the point itself only for providers
          // that deliver to one.
          const isComplete = provider && data.deliveryAddress && (!provider.isPickupPoint || data.pickupPoint);
          if (!isComplete) throw new Refusal(422, { error: 'The delivery is not complete.' });
          const { deliveryAddress: address, pickupPoint, alternativePickupPoint } = data;
          carts.change(
            () => (cart.delivery = { providerId: provider.id, address, pickupPoint, alternativePickupPoint }),
          );
        }),
      )
      // A first message that is not empty would block ordering.
      .on('GET /cart/product-exclusions/:locale', (call) => {
        // Called only for its check of the caller; the account is not used.
        accounts.signedIn(call);
        return { messages: controls.exclusion ? [{ value: controls.exclusion }] : [] };
      })
  );
}
