import { attribution } from '@/platform/attribution';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import type { AnalyticsEventName } from './AnalyticsEventName';

/** Test builds must not count in the campaigns, so only the production profile sends these. */
export async function logAppsflyerEvent(name: AnalyticsEventName, data: object = {}): Promise<void> {
  if (Env.PROFILE !== 'prod') return;
  try {
    await attribution.logEvent(name, { ...data, region: RegionConfig.analyticsName });
  } catch (error) {
    console.error('AppsFlyer log event error', String(error));
  }
}
