import { render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { CardCheckoutProvider, type CardError, type CardResult, useCardCheckout } from '.';

afterEach(() => vi.unstubAllGlobals());

const config = {
  environment: 'test',
  clientKey: 'local',
  returnUrl: 'quillmere:///payment/providers',
  locale: 'en-GB',
  countryCode: 'GB',
  amount: { value: 4990, currency: 'GBP' },
};
const session = { id: 's1', sessionData: 'http://shop/gates/card/s1' };

const PayButton = () => {
  const checkout = useCardCheckout();
  return <button onClick={() => checkout?.start('dropin')}>Buy</button>;
};

test.each([
  ['Refuse', 200, { resultCode: 'Refused' }],
  ['Pay', 404, { errorCode: 'sessionError' }],
])('"%s", which the shop answers with %i, ends in %o', async (choice, status, outcome) => {
  const tellShop = vi.fn<typeof fetch>(async () => new Response('{}', { status }));
  vi.stubGlobal('fetch', tellShop);
  const onEnd = vi.fn<(end: CardResult | CardError) => void>();
  render(
    <CardCheckoutProvider config={config} session={session} onComplete={onEnd} onError={onEnd}>
      <PayButton />
    </CardCheckoutProvider>,
  );
  screen.getByText('Buy').click();
  (await screen.findByText(choice)).click();
  await waitFor(() => expect(onEnd).toHaveBeenCalledTimes(1));
  expect(onEnd.mock.calls[0]?.[0]).toMatchObject(outcome);
  expect(tellShop.mock.calls.map(([address]) => address)).toContain(session.sessionData);
});
