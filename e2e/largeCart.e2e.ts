/*
 * Orders a cart of 50 projects in Polish with the mouse, from the sign-in over delivery and upload
 * to the payment. After the larger steps it waits for the next path, so that no click meets the
 * screen before.
 */
import { expect, test } from 'vitest';
import { fillCart } from './support/fillCart';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';

const app = startApp({ width: 1400, height: 900 }, 'pl-PL');

const button = (name: string | RegExp) => app().page.getByRole('button', { name, exact: true }).last();
const arriveAt = (path: string) => app().page.waitForURL(({ pathname }) => pathname === path);

test('50 projects are ordered with a mouse, in Polish', async () => {
  const { page, address, open } = app();
  const products = ['1141', '411', '781', '1471', '1161'];
  // The remainder by 5 goes round the list, so index 7 gives '781' and each product comes ten
  // times.
  await fillCart(address, ...Array.from({ length: 50 }, (_, index) => products[index % products.length]!));
  await open('/sign-in?redirect=/cart');
  await signIn(page);
  await page.getByText('Z aplikacji: 50').waitFor();
  await page.getByLabel('Odznacz Fotoksiążka klasyczna').first().click();
  // The sum without the project that was just deselected.
  await expect.poll(() => button(/^Zamów/).textContent()).toBe('Zamów3951,00 zł');
  // Only a part of the long list is drawn; its end comes with the scrolling.
  await page.mouse.move(700, 500);
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 4000);
      return page.getByText('Kody rabatowe').isVisible();
    })
    .toBe(true);

  await button(/^Zamów /).click();
  await arriveAt('/cart/delivery-providers');
  await button('Dalej').click();
  await button('Prześlij zdjęcia').click();
  await arriveAt('/cart/foreground-upload');
  await page.getByTestId('ProjectUploadItem').first().waitFor();
  // 'detached' also holds before the button has ever come, hence the wait for the first upload
  // item above.
  await button('Wstrzymaj przesyłanie').waitFor({ state: 'detached' });
  await button('Dalej').click();
  await arriveAt('/cart/summary');
  await button('Kupuję i płacę').click();
  await page.waitForURL(/payment/);
});
