import { buildSettings } from '@/platform/buildSettings';

const address = buildSettings.extra['VENDOR_SINK_URL'];

/**
 * Stands in for the vendors whose SDKs are not linked in: what they would be told goes to the local back end,
 * where one can read it. Losing a report never matters to the app. Credentials must be left out before.
 */
export function reportToVendorSink(facility: string, operation: string, data?: unknown): void {
  if (!address?.startsWith('http')) return;
  const body = JSON.stringify({ operation, data, time: new Date().toISOString() });
  fetch(`${address}/${facility}`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body }).catch(
    () => undefined,
  );
}
