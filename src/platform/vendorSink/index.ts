import { whenIdle } from '@/platform/whenIdle';
import { buildSettings } from '@/platform/buildSettings';

export { onTesterEvent } from './testerEvents';

let lastReport: Promise<unknown> = Promise.resolve();

/** Tells the local back end, where one can read it, what a vendor would be told. */
export function sendToSink(address: string, operation: string, data: unknown = {}): void {
  if (!address.startsWith('http')) return;
  const body = JSON.stringify(data);
  const options = { method: 'POST', headers: { 'Content-Type': 'application/json' }, body };
  // Browsers keep answers that nobody reads.
  const send = async () => (await fetch(`${address}/${operation}`, options)).text();
  // A start makes more than ten reports, which together would hold up the first screen. One after the other, they leave
  // the few connections that browsers open to the shop's answers. Losing one never matters to the app.
  whenIdle(() => (lastReport = lastReport.then(send).catch(() => undefined)));
}

/** Stands in for the vendors whose SDKs are not linked in. Private data must be left out of `data` before. */
export function reportToVendorSink(facility: string, operation: string, data?: unknown): void {
  const address = buildSettings.extra['VENDOR_SINK_URL'];
  if (address) sendToSink(`${address}/${facility}`, operation, data);
}
