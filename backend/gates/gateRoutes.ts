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

/**
 * In a frame of the app's browser edition the page tells where it leads to, and goes there only when the app says yes:
 * the phones' web view asks before each navigation by itself.
 */
const announce = `<script>
const tell = (url) => new Promise((resolve) => {
  if (parent === window) return resolve(true);
  const listen = ({ source, data }) => {
    if (source !== parent || data?.announced !== url) return;
    removeEventListener('message', listen);
    resolve(data.isAllowed);
  };
  addEventListener('message', listen);
  parent.postMessage({ url, title: document.title }, '*');
});
tell(location.href);
document.addEventListener('submit', async (event) => {
  event.preventDefault();
  const form = event.target;
  for (const other of document.querySelectorAll('button')) other.disabled = true;
  try {
    const answer = await fetch(form.action, { method: 'POST', body: new URLSearchParams(new FormData(form)), headers: { accept: 'application/json' } });
    const { target } = await answer.json();
    if (!answer.ok) throw new Error('The gate refused.');
    if (await tell(target)) location.href = target;
  } catch {
    document.querySelector('#lost').hidden = false;
  }
  for (const other of document.querySelectorAll('button')) other.disabled = false;
});
</script>`;

/** A page with a button for each ending. Its own address says nothing of a result: the app ends at the first that does. */
const gatePage = ({ name, cart, amount, paid, refused }: Gate) => {
  const choice = (text: string, verdict: string, target: string, style: string) =>
    `<form method="post" action="/gates/verdict"><input type="hidden" name="cart" value="${escapeHtml(cart)}">
<input type="hidden" name="name" value="${escapeHtml(name)}"><input type="hidden" name="verdict" value="${verdict}">
<input type="hidden" name="target" value="${escapeHtml(target)}"><button style="${button};${style}">${text}</button></form>`;
  const quiet = 'background:#eceff1';
  const content = `<p class="quiet">This is the payment page of the local test shop. No money moves.</p>
<div class="card"><p>Order <b>${escapeHtml(cart)}</b></p><p style="font-size:1.6rem;font-weight:700">${escapeHtml(amount)}</p>
<label class="quiet">Message for the bank<br><input style="width:100%;box-sizing:border-box;padding:.6rem;font:inherit"></label></div>
<p id="lost" hidden role="alert">The payment page did not answer. Try again.</p>
${choice('Pay', 'paid', paid, 'background:#2f7d6b;color:#fff')}${choice('Pay, and let it take five seconds', 'slow', paid, quiet)}
${choice('Refuse the payment', 'refused', refused, quiet)}${choice('Show an error of the gate', 'broken', '/gates/broken', quiet)}${announce}`;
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
        const cents = gates.dueFor(query('control'));
        if (cents === undefined || Math.round(Number(query('amount')) * 100) !== cents) {
          throw new Refusal(422, { error: 'This is not what was ordered.' });
        }
        const back = new URL(requireAddress(query('URL')));
        const target = (status: string) => {
          back.searchParams.set('status', status);
          return back.href;
        };
        const name = query('gp_token') ? 'Google Pay' : 'Online transfer';
        const amount = `${query('amount')} ${query('currency')}`;
        return gatePage({ name, cart: query('control'), amount, paid: target('OK'), refused: target('FAIL') });
      })
      .on('GET /approval/:brand/:key', ({ params, url }) => {
        const { cart = '', cents = 0 } = gates.agreed(params.key ?? '') ?? {};
        const app = `${/^[a-z]+$/.exec(params.brand ?? '')?.[0] ?? 'quillmere'}:///payment`;
        // A browser doesn't know the app's scheme: there a page of the app takes the verdict.
        const returnPage = url.searchParams.get('returnPage');
        const target = (verdict: string) =>
          returnPage ? `${requireAddress(returnPage)}?verdict=${verdict}` : `${app}/${verdict}`;
        return gatePage({
          name: 'PayPal',
          cart,
          amount: String(cents / 100),
          paid: target('success'),
          refused: target('refused'),
        });
      })
      // The gate tells the shop of a payment; what the app says of it counts for nothing.
      .on('POST /verdict', async ({ raw, header }) => {
        const form = new URLSearchParams(raw.toString('utf8'));
        const verdict = form.get('verdict');
        if (verdict === 'slow') await new Promise((resolve) => setTimeout(resolve, 5000));
        if (verdict === 'paid' || verdict === 'slow') {
          carts.pay(unpaid(form.get('cart') ?? ''), form.get('name') ?? '');
        }
        const target = form.get('target') ?? '';
        const address = target.startsWith('/gates/') ? target : requireAddress(target);
        return header('accept').includes('json') ? { target: address } : new Reply(303, '', { location: address });
      })
      .on('GET /broken', () => {
        const content = `<p>Something went wrong at the gate. No money was taken.</p>
<p><a href="/gates/broken?again" onclick="event.preventDefault(); tell(this.href).then(() => history.back())">Back to the payment</a></p>${announce}`;
        return Reply.html(page({ title: 'Error occurred', language: 'en', color: '#a33', content }));
      })
      // The development card form reports its result here, as the real vendor tells the shop.
      .on('POST /card/:session', (call) => {
        const cart = unpaid(gates.agreed(call.params.session ?? '')?.cart);
        const { resultCode } = fieldsOf<{ resultCode: string }>(call);
        if (resultCode === 'Authorised') carts.pay(cart, 'Card');
        // The bank's own word follows later.
        if (resultCode === 'Received') setTimeout(() => carts.pay(cart, 'Card'), 5000).unref();
        return { resultCode };
      })
      .on('POST /notify', () => 'OK')
  );
}
