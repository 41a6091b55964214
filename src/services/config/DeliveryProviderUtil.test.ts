import { expect, test, vi } from 'vitest';
import { Region } from '@/common/Region';
import { DeliveryProviderUtil } from './DeliveryProviderUtil';
import { RegionConfig } from './RegionConfig';

test.each([
  ['en', Region.GB, 'Wed 15 Jan.'],
  ['pl', Region.PL, 'śr. 15 sty.'],
  ['de', Region.DE, 'Mi. 15 Jan.'],
  ['fr', Region.FR, 'mer. 15 janv.'],
] as const)('a delivery date in "%s"', (language, region, text) => {
  RegionConfig.language = language;
  expect(DeliveryProviderUtil.formatDeliveryDate('2025-01-15T12:00:00', region)).toBe(text);
});

test.each(['America/Los_Angeles', 'Asia/Tokyo'])('a day stays the same day in %s', (timeZone) => {
  vi.stubEnv('TZ', timeZone);
  expect(DeliveryProviderUtil.readDate('2025-01-15')?.getDate()).toBe(15);
  vi.unstubAllEnvs();
});
