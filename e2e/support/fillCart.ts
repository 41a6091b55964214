import { saveTestProject } from '../../backend/saveTestProject';
import { annaSignIn, withToken } from '../../backend/testBackend';

/** Puts a project of each of these editor products into Anna's cart, as another device of hers would have. */
export async function fillCart(address: string, ...editorProducts: string[]): Promise<void> {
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
  const customer = withToken(body.access_token);
  for (const product of editorProducts) {
    const order = await saveTestProject({ send } as never, customer, product);
    await send('POST', '/shop/cart/order/add', { ...order, _state: [] }, customer);
  }
}
