import { whenIdle } from '@/platform/whenIdle';
import { buildSettings } from '@/platform/buildSettings';

export { onTesterEvent } from './testerEvents';

/** Tells the local back end, where one can read it, what a vendor would be told. */
export function sendToSink(address: string, operation: string, data: unknown = {}): void {
  if (!address.startsWith('http')) return;
  const body = JSON.stringify(data);
  // Browsers open only a few connections to one server: what people wait for goes first.
  const options = { method: 'POST', headers: { 'Content-Type': 'application/json' }, body, priority: 'low' } as const;
  // A start makes more than ten reports, which together would hold up the first screen. Losing one never matters to the app.
  const send = async () => (await fetch(`${address}/${operation}`, options)).text();
  // Browsers keep answers that nobody reads.
  whenIdle(() => send().catch(() => undefined));
}

/** Stands in for the vendors whose SDKs are not linked in. Private data must be left out of `data` before. */
export function reportToVendorSink(facility: string, operation: string, data?: unknown): void {
  const address = buildSettings.extra['VENDOR_SINK_URL'];
  if (address) sendToSink(`${address}/${facility}`, operation, data);
}
