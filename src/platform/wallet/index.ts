import { askTester } from '@/platform/testerChoice';
import { reportToVendorSink } from '@/platform/vendorSink';
import type { Wallet } from './types';

export type { Wallet, WalletRequest } from './types';

const report = (operation: string, data: unknown) => reportToVendorSink('wallet', operation, data);

/** No wallet is linked in: the tester pays or closes it, and calls go to the vendor sink. */
export const wallet: Wallet = {
  setEnvironment: (environment) => report('environment', { environment }),
  isReadyToPay: () => Promise.resolve(true),
  async requestPayment(request) {
    report('payment', request);
    const { totalPrice, currencyCode } = request.transaction;
    const answer = await askTester(`Wallet, ${totalPrice} ${currencyCode}`, { pay: 'Pay', cancel: 'Cancel' });
    if (answer !== 'pay') throw new Error('The wallet was closed.');
    return 'local-wallet-token';
  },
};
