/*
 * Takes an open cart through delivery, ordering and payment, and then serves it from the history.
 * Completing an order works on the open cart and hands it to carts.complete; later requests find
 * it among the purchased carts of the account. Ordered carts are priced in the region they were
 * ordered in, while texts for payment follow the domain of the current request. Refusals at
 * ordering carry a numeric code from one table, and the order of the checks decides which code the
 * app gets when several things are wrong.
 */
import { type Call, fieldsOf, Refusal, Router } from '../../http/Router';
import type { Controls } from '../../control/Controls';
import type { State } from '../../state/State';
import type { Accounts } from '../Accounts';
import { regionOf } from '../regions';
import type { Carts } from './Carts';
import { cartContext, isComplete } from './cartRoutes';
import { cartDocument, cartNumber, deliveryDocument, lineOf, orderDocument, pricesOf } from './cartDocument';
import { deliveryOptions, pickupPoints } from './deliveryOptions';
import { describePayment, type PaymentGates } from './PaymentGates';
import type { Cart, Invoice, SelectionRow } from './types';

/** The app has a message for each. */
const refusal = { expiredProject: 147, notOrderable: 149, priceChanged: 306, alreadyOrdered: 311, wrongPostCode: 380 };
/**
 * Only builds the refusal; the caller has to throw it.
 */
const refuse = (reason: keyof typeof refusal) =>
  new Refusal(422, { error: 'The cart cannot be ordered.', code: refusal[reason] });

/**
 * One weight for each of the first nine digits; the tenth is the check digit.
 */
const polishWeights = [6, 5, 7, 2, 3, 4, 5, 6, 7];
function isTaxNumber(text: string): boolean {
  // Spaces, dashes and other separators are dropped first, so the number may be typed in any usual
  // grouping.
  const number = text.replace(/[^0-9A-Z]/gi, '');
  // A number that is not ten digits, with or without PL, is tested by shape only: two letters,
  // then 7 to 12 letters or digits.
  if (!/^(PL)?\d{10}$/.test(number)) return /^[A-Z]{2}[0-9A-Z]{7,12}$/i.test(number);
  const digits = Array.from(number.slice(-10), Number);
  // For 123-456-78-19 the sum is 6+10+21+8+15+24+35+48+7 = 174, and 174 % 11 = 9 equals the last
  // digit, so it passes. A remainder of 10 can equal no digit, so such a number is refused.
  const sum = polishWeights.reduce((total, weight, index) => total + weight * digits[index]!, 0);
  return sum % 11 === digits[9];
}

/** Delivery, ordering, payment and the history of what was ordered. */
export function checkoutRoutes(
  accounts: Accounts,
  carts: Carts,
  state: State,
  gates: PaymentGates,
  controls: Controls,
): Router {
  // Finds the ordered cart named in the path for the signed-in account. An open cart is not looked
  // up here.
  const bought = (call: Call): Cart => carts.purchasedById(accounts.signedIn(call), call.params.cart);
  /** Ordered carts keep the currency in which they were ordered. */
  const contextOf = (call: Call, cart: Cart) => cartContext(call, state, regionOf(cart.region));
  // Null until a payment has been chosen. The language is that of the current request, not of the
  // region in which the cart was ordered.
  const paymentOf = ({ paymentName }: Cart, { header, origin }: Call) =>
    paymentName === null ? null : describePayment(paymentName, regionOf(header('domain')).language, origin);

  // Throws at the first failed check and returns nothing when the cart can be ordered. It judges
  // selected orders only, so the selection must be taken over before.
  function requireOrderable(cart: Cart): void {
    const orders = cart.orders.filter(({ selected }) => selected);
    // Web orders have no project to test here, but they still count towards the cart not being
    // empty.
    const own = orders.filter(({ isWeb }) => !isWeb);
    // Comes before the next check, which a missing project would fail as well: the app would then
    // get 149 instead of 147.
    if (own.some(({ uuid }) => !Object.hasOwn(state.data.projects, uuid))) throw refuse('expiredProject');
    // Completeness is tested again although isOrderable was set after the same test, because the
    // project or its photos may have changed since.
    if (!orders.length || own.some((order) => !order.isOrderable || !isComplete(state, order))) {
      throw refuse('notOrderable');
    }
    const { delivery } = cart;
    // Also covers a cart without any delivery or address. With a pickup point the customer's own
    // post code may be empty.
    if (!delivery?.address || (!delivery.pickupPoint && !delivery.address.postCode)) throw refuse('wrongPostCode');
  }

  return (
    new Router()
      .on('GET /checkout/delivery/options', (call) => {
        // This request carries no selection, so the options follow the one stored in the cart.
        const region = regionOf(call.header('domain'));
        return deliveryOptions(carts.open(accounts.signedIn(call), region), region, call.origin);
      })
      .on('POST /checkout/delivery/shipper-service/:id/pickup-points/search', (call) => {
        accounts.signedIn(call);
        const { query, country } = fieldsOf<{ query: string; country: string }>(call);
        return pickupPoints(query, country);
      })
      .on('POST /checkout/delivery/shipper-service/:id/pickup-points/:point/alternative', (call) => {
        accounts.signedIn(call);
        const chosen = call.params.point ?? '';
        // A point id starts with its two-letter country, so "PL-KRA2" searches "PL". The chosen
        // point is left out, as it cannot be its own alternative.
        return pickupPoints(fieldsOf<{ query: string }>(call).query, chosen.slice(0, 2)).filter(
          ({ id }) => id !== chosen,
        );
      })
      .on('POST /checkout/company-registry-data-by-nip', (call): Invoice => {
        accounts.signedIn(call);
        const { nip } = fieldsOf<{ nip: string }>(call);
        if (!isTaxNumber(nip)) throw new Refusal(422, { error: 'This is no tax number.' });
        // The number goes back as it was typed, separators included.
        return { nip, companyName: 'Jasne Okno sp. z o.o.', city: 'Kraków', street: 'Lipowa 8', postCode: '30-001' };
      })
      .on('POST /checkout/complete', (call) => {
        const account = accounts.signedIn(call);
        const { _state, data } = fieldsOf<{
          _state: SelectionRow[];
          data: { id: number; prices?: { sum: { value: number } }; isInvoiceRequired: boolean };
        }>(call);
        // Tested before the open cart is touched, so a repeated request for an ordered cart gets
        // 311 and does not order whatever is open now.
        if (carts.purchased(account).some(({ id }) => id === data.id)) throw refuse('alreadyOrdered');
        const context = cartContext(call, state);
        const cart = carts.open(account, context.region);
        carts.select(cart, _state);
        requireOrderable(cart);
        // The sum that the customer saw must equal the current one exactly. An app that sends no
        // prices skips the comparison.
        if (data.prices && data.prices.sum.value !== pricesOf(cart, context).sum.value) throw refuse('priceChanged');
        // Must be set before the cart is completed: the history shows the invoice only if this is
        // true.
        carts.change(() => (cart.isInvoiceRequired = data.isInvoiceRequired));
        return { cart: cartDocument(carts.complete(cart), context) };
      })
      .on('POST /checkout/cart/:cart/check-express-delivery', (call) => {
        const cart = bought(call);
        const provider = deliveryDocument(cart, contextOf(call, cart))?.provider;
        const { express } = controls;
        // The calendar day a week from now in UTC, without the time, so that it can be compared
        // with the start of a stored date.
        const later = new Date(Date.now() + 7 * 24 * 60 * 60 * 1000).toISOString().slice(0, 10);
        return {
          isAvailable: (provider?.isExpressDelivery ?? false) && express !== 'gone',
          // Not once more when the customer has taken the new date.
          changed: express === 'changed' && !cart.expressDate?.startsWith(later),
          expressDeliveryDate: express === 'changed' ? later : (provider?.expressDeliveryDate ?? null),
        };
      })
      .on('PATCH /checkout/cart/:cart/express-delivery-resignation', (call) => {
        const cart = bought(call);
        const { region, origin } = contextOf(call, cart);
        // Takes the first provider that is not express, which is the plain courier as the options
        // are listed. Reordering that list would change where customers end up.
        const standard = deliveryOptions(cart, region, origin).find((provider) => !provider.isExpressDelivery);
        carts.change(() => {
          if (cart.delivery && standard) cart.delivery.providerId = standard.id;
        });
      })
      // The date is also sent right after an express courier was chosen, when the cart is still open.
      .on('PATCH /checkout/cart/:cart/update-express-delivery-date', (call) => {
        const account = accounts.signedIn(call);
        const open = carts.open(account, regionOf(call.header('domain')));
        // The open cart is tried first, since bought searches ordered carts only. Its id is turned
        // into text to match the path.
        const cart = String(open.id) === call.params.cart ? open : bought(call);
        // The app sends a bare day. Noon is added, and the express check still recognises the day
        // because it compares only the beginning.
        carts.change(() => (cart.expressDate = `${fieldsOf<{ date: string }>(call).date}T12:00:00`));
      })
      .on('GET /checkout/cart/:cart/payment-options', (call) => {
        const cart = bought(call);
        // The amount keeps the currency of the ordered cart, while the language below follows the
        // current domain.
        const { sum } = pricesOf(cart, contextOf(call, cart));
        const { language } = regionOf(call.header('domain'));
        return {
          price: sum,
          balance: sum,
          description: cartNumber(cart),
          options: gates.options(cart, sum, language, call.origin),
        };
      })
      .on('GET /checkout/cart/:cart/payment-config/:option', (call) => {
        const cart = bought(call);
        const { sum } = pricesOf(cart, contextOf(call, cart));
        return { config: gates.config(call.params.option ?? '', cart, sum, call) };
      })
      .on('GET /account/history', (call) =>
        carts.purchased(accounts.signedIn(call)).map((cart) => ({
          id: cart.id,
          clientId: cart.accountId,
          status: cart.status,
          orderedAt: { value: cart.orderedAt },
          cartNumber: cartNumber(cart),
          isPayable: cart.status === 'waitingForPayment',
          payment: paymentOf(cart, call),
          webOrders: [],
          orders: cart.orders.map((order) => {
            // Built from the cart's own region, so old orders keep their currency in the history
            // even when the customer now visits another domain.
            const context = contextOf(call, cart);
            const { id, uuid, name, sumPrice, quantity, thumb, descriptionComponents } = orderDocument(
              order,
              cart,
              context,
            );
            return {
              id,
              uuid,
              name,
              sumPrice,
              quantity,
              thumb,
              pages: lineOf(order, cart, context).pages,
              description: descriptionComponents.customText,
              color: '',
              project: uuid,
            };
          }),
        })),
      )
      .on('GET /account/history/:cart', (call) => {
        const cart = bought(call);
        const context = contextOf(call, cart);
        // Invoice data can stay on the cart after the customer switched the invoice off, so it is
        // shown only when required.
        return {
          prices: pricesOf(cart, context),
          invoiceData: cart.isInvoiceRequired ? cart.invoice : null,
          delivery: deliveryDocument(cart, context),
          payment: paymentOf(cart, call),
        };
      })
  );
}
