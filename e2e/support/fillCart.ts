import { saveTestProject } from '../../backend/saveTestProject';
import { annaSignIn, withToken } from '../../backend/testBackend';

/** Another device of Anna's, which sends what its app would. */
async function openOtherDevice(address: string) {
  const send = async (method: string, path: string, body?: unknown, headers: Record<string, string> = {}) => {
    const response = await fetch(address + path, {
      method,
      headers: { 'content-type': 'application/json', ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    return { status: response.status, body: text ? JSON.parse(text) : undefined };
  };
  const { body } = await send('POST', '/shop/auth/login', annaSignIn);
  return { send, customer: withToken(body.access_token) };
}

/** Puts a project of each of these editor products into Anna's cart. */
export async function fillCart(address: string, ...editorProducts: string[]): Promise<void> {
  const { send, customer } = await openOtherDevice(address);
  for (const product of editorProducts) {
    const order = await saveTestProject({ send } as never, customer, product);
    await send('POST', '/shop/cart/order/add', { ...order, _state: [] }, customer);
  }
}

/** Orders more or fewer of the first thing in Anna's cart. */
export async function changeQuantity(address: string, quantity: number): Promise<void> {
  const { send, customer } = await openOtherDevice(address);
  const { body: cart } = await send('POST', '/shop/cart', { _state: [] }, customer);
  await send('POST', `/shop/cart/order/${cart.orders[0].id}/update`, { data: { quantity }, _state: [] }, customer);
}
