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

function openCheckout(status: number) {
  const tellShop = vi.fn<typeof fetch>(async () => new Response('{}', { status }));
  vi.stubGlobal('fetch', tellShop);
  const onEnd = vi.fn<(end: CardResult | CardError) => void>();
  render(
    <CardCheckoutProvider config={config} session={session} onComplete={onEnd} onError={onEnd}>
      <PayButton />
    </CardCheckoutProvider>,
  );
  const countReports = () => tellShop.mock.calls.filter(([address]) => address === session.sessionData).length;
  return { onEnd, countReports };
}

test.each([
  ['Refuse', 200, { resultCode: 'Refused' }],
  ['Pay', 404, { errorCode: 'sessionError' }],
])('"%s", which the shop answers with %i, ends in %o', async (choice, status, outcome) => {
  const { onEnd, countReports } = openCheckout(status);
  screen.getByText('Buy').click();
  (await screen.findByText(choice)).click();
  await waitFor(() => expect(onEnd).toHaveBeenCalledTimes(1));
  expect(onEnd.mock.calls[0]?.[0]).toMatchObject(outcome);
  expect(countReports()).toBe(1);
});

test('a payment that the bank still works on says so', async () => {
  const { onEnd } = openCheckout(200);
  screen.getByText('Buy').click();
  (await screen.findByText('Let the bank take its time')).click();
  await screen.findByText(/Your bank is still working/);
  expect(onEnd.mock.calls.map(([end]) => end)).toEqual([{ resultCode: 'Received' }]);
});
