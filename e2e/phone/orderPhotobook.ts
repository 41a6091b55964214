/*
 * Lists the steps of one whole order for runOnPhone, which supplies the fingers and fails when the
 * app reports a problem. The steps run strictly one after another, and each leans on the screen
 * that the one before has opened. The upload count at the end closes the walk.
 */
import type { PhoneSystem } from './readBundle';
import { runOnPhone } from './runOnPhone';

/** As many as fill the book. */
const photoCount = 37;

/** A new customer's way: a photobook with a line of text, into the cart, and its photos to the lab. */
export const orderPhotobook = (system: PhoneSystem): Promise<void> =>
  runOnPhone(system, async ({ goBack, press, scroll, see, touch, type }) => {
    await press('Next');
    await see('Categories');

    await press('Photobooks');
    await press('Linen photobook');
    await press('Add to Cart');
    await press('Next');
    await press('Continue');

    await press('Recent');
    await press('Next');
    await press('Close');
    for (let index = 0; index < photoCount; index += 1) {
      // Photos 0 to 19 are touched where the grid opens, 20 to 36 after this single scroll by 500.
      if (index === 20) await scroll('photo-grid', 500);
      await touch(`photo-${index}`);
    }
    await press('Next');

    await press('Page 1');
    await press('Enter text');
    await type('Enter your text', 'Our summer');
    await press('close');
    await goBack();
    await see('Page 1');
    await see('Our summer');

    await press('Add to Cart');
    await type('Email', 'anna@example.com');
    await type('Password', 'sunflower');
    await press('Sign In');
    await press('Gift box');
    await press('Add Selected');
    await see('Cart Items: 1');

    await press('Order');
    await press('Skip and checkout');
    await press('Courier');
    await press('Next');
    await type('Postcode', 'E1 6AN');
    await press('Place Order');
    // Built from the same constant as the loop, so it waits for "37 of 37 photos uploaded".
    await see(`${photoCount} of ${photoCount} photos uploaded`);
  });
