import type { Page } from 'playwright-core';
import { seeInPlace } from './seeInPlace';

/** Screens below the shown one stay in the page. */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

/** From the editor to the page of add-ons. */
export async function addToCart(page: Page): Promise<void> {
  await button(page, 'Add to Cart').tap();
  await page.waitForURL(/\/cart|validation|sign-in/);
  if (!page.url().includes('validation')) return;
  await button(page, 'Continue Anyway').tap();
  await page.waitForURL(/\/cart|sign-in/);
}

/** From the cart, past the suggestions. */
export async function order(page: Page): Promise<void> {
  await button(page, /^Order /).tap();
  await page.waitForURL(/cross-selling|delivery-providers/);
  if (page.url().includes('cross-selling')) await button(page, 'Skip and checkout').tap();
  await page.waitForURL(/delivery-providers/);
}

/** From the ways of delivery to the upload: the courier comes to London. */
export async function sendToLondon(page: Page, courierName = /^Courier/): Promise<void> {
  const courier = page.getByRole('radio', { name: courierName }).last();
  await seeInPlace(courier);
  await courier.tap();
  await button(page, 'Next').tap();
  await page.getByLabel('Postcode', { exact: true }).last().fill('E1 6AN');
  await button(page, 'Place Order').tap();
  await page.waitForURL(/foreground-upload|upload-error/);
}

/** The cart is told of a project after its last photo, so the numbers alone don't say that all is done. */
export async function seeUploadEnd(page: Page): Promise<void> {
  await page.getByTestId('ProjectUploadItem').last().waitFor();
  await button(page, 'Pause upload').waitFor({ state: 'detached' });
}

export async function goToSummary(page: Page): Promise<void> {
  await seeUploadEnd(page);
  await button(page, 'Continue').tap();
  await page.waitForURL(/summary/);
}
