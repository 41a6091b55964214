import { saveTestProject } from '../../backend/saveTestProject';
import { connectTo } from '../../backend/testBackend';

/** Puts a project of each of these editor products into Anna's cart, as another device of hers would have. */
export async function fillCart(address: string, ...editorProducts: string[]): Promise<void> {
  const device = connectTo(address);
  const anna = await device.signIn();
  for (const product of editorProducts) {
    const order = await saveTestProject(device, anna, product);
    await device.send('POST', '/shop/cart/order/add', { ...order, _state: [] }, anna);
  }
}

/** Changes Anna's account, as another device of hers would. */
export async function changeAccount(address: string, values: object): Promise<void> {
  const device = connectTo(address);
  await device.send('PATCH', '/shop/account/update', values, await device.signIn());
}

/** Orders more or fewer of the first thing in Anna's cart, as another device of hers would. */
export async function changeQuantity(address: string, quantity: number): Promise<void> {
  const device = connectTo(address);
  const anna = await device.signIn();
  const { body: cart } = await device.send<{ orders: { id: number }[] }>('POST', '/shop/cart', { _state: [] }, anna);
  const change = { data: { quantity }, _state: [] };
  await device.send('POST', `/shop/cart/order/${cart.orders[0]!.id}/update`, change, anna);
}
