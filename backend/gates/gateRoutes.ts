import { type Call, fieldsOf, Refusal, Reply, Router } from '../http/Router';
import { escapeHtml, page } from '../pages/page';
import type { Carts } from '../shop/cart/Carts';
import type { PaymentGates } from '../shop/cart/PaymentGates';
import type { Cart } from '../shop/cart/types';

interface Gate {
  name: string;
  cart: string;
  amount: string;
  paid: string;
  refused: string;
}

const button =
  'display:block;width:100%;margin-top:.8rem;padding:.9rem;border:0;border-radius:12px;font:inherit;font-weight:600';

/** A page with two buttons. Its own address says nothing of a result: the app ends at the first that does. */
const gatePage = ({ name, cart, amount, paid, refused }: Gate) => {
  const choice = (text: string, verdict: string, target: string, style: string) =>
    `<form method="post" action="/gates/verdict"><input type="hidden" name="cart" value="${escapeHtml(cart)}">
<input type="hidden" name="name" value="${escapeHtml(name)}"><input type="hidden" name="verdict" value="${verdict}">
<input type="hidden" name="target" value="${escapeHtml(target)}"><button style="${button};${style}">${text}</button></form>`;
  const content = `<p class="quiet">This is the payment page of the local test shop. No money moves.</p>
<div class="card"><p>Order <b>${escapeHtml(cart)}</b></p><p style="font-size:1.6rem;font-weight:700">${escapeHtml(amount)}</p></div>
${choice('Pay', 'paid', paid, 'background:#2f7d6b;color:#fff')}${choice('Refuse the payment', 'refused', refused, 'background:#eceff1')}`;
  return Reply.html(page({ title: name, language: 'en', color: '#2f7d6b', content }));
};

/** The way back may be a web page or the app's own scheme, never a script. */
function requireAddress(text: string): string {
  if (!URL.canParse(text) || ['javascript:', 'data:', 'vbscript:'].includes(new URL(text).protocol)) {
    throw new Refusal(400, { error: 'The return address is missing.' });
  }
  return text;
}

/** The payment gates: each lets the tester pay or refuse, tells the shop, and leads back to the app. */
export function gateRoutes(carts: Carts, gates: PaymentGates): Router {
  const unpaid = (number: string | undefined): Cart => {
    const cart = carts.byNumber(number ?? '');
    if (!cart) throw new Refusal(404, { error: 'There is no such order.' });
    if (cart.status !== 'waitingForPayment') throw new Refusal(409, { error: 'This order is paid.' });
    return cart;
  };
  const payments = new Map<string, Gate>();

  const startRest = (call: Call) => {
    const agreed = gates.agreed(call.header('authorization').replace(/^Bearer /, ''));
    if (!agreed) throw new Refusal(401, { error: 'The merchant is not known.' });
    const { orderId, amount, currency, successReturnUrl, failureReturnUrl } = fieldsOf<Record<string, string>>(call);
    const { cart, cents } = agreed;
    if (orderId !== cart || Number(amount) !== cents) throw new Refusal(422, { error: 'This is not what was agreed.' });
    unpaid(cart);
    const id = String(payments.size + 1);
    payments.set(id, {
      name: 'BLIK',
      cart,
      amount: `${cents / 100} ${currency}`,
      paid: requireAddress(successReturnUrl ?? ''),
      refused: requireAddress(failureReturnUrl ?? ''),
    });
    return { payment: { url: `${call.origin}/gates/payments/${id}` } };
  };

  return (
    new Router()
      .on('POST /rest/merchant/:merchant/payment', startRest)
      .on('POST /rest-sandbox/merchant/:merchant/payment', startRest)
      .on('GET /payments/:id', ({ params }) => {
        const gate = payments.get(params.id ?? '');
        if (!gate) throw new Refusal(404, { error: 'There is no such payment.' });
        return gatePage(gate);
      })
      .on('GET /form', ({ url }) => {
        const query = (key: string) => url.searchParams.get(key) ?? '';
        const back = new URL(requireAddress(query('URL')));
        const target = (status: string) => {
          back.searchParams.set('status', status);
          return back.href;
        };
        const name = query('gp_token') ? 'Google Pay' : 'Online transfer';
        const amount = `${query('amount')} ${query('currency')}`;
        return gatePage({ name, cart: query('control'), amount, paid: target('OK'), refused: target('FAIL') });
      })
      .on('GET /approval/:brand/:key', ({ params }) => {
        const { cart = '', cents = 0 } = gates.agreed(params.key ?? '') ?? {};
        const app = `${/^[a-z]+$/.exec(params.brand ?? '')?.[0] ?? 'quillmere'}:///payment`;
        return gatePage({
          name: 'PayPal',
          cart,
          amount: String(cents / 100),
          paid: `${app}/success`,
          refused: `${app}/refused`,
        });
      })
      .on('POST /verdict', ({ raw }) => {
        const form = new URLSearchParams(raw.toString('utf8'));
        if (form.get('verdict') === 'paid') carts.pay(unpaid(form.get('cart') ?? ''), form.get('name') ?? '');
        return new Reply(303, '', { location: requireAddress(form.get('target') ?? '') });
      })
      // The development card form reports its result here, as the real vendor tells the shop.
      .on('POST /card/:session', (call) => {
        const cart = unpaid(gates.agreed(call.params.session ?? '')?.cart);
        const { resultCode } = fieldsOf<{ resultCode: string }>(call);
        if (resultCode === 'Authorised') carts.pay(cart, 'Card');
        return { resultCode };
      })
      .on('POST /notify', () => 'OK')
  );
}
