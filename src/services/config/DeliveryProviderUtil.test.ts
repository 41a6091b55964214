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

test.each([
  ['2027-01-04', [4, 4, 4]],
  ['2027-01-04 00:00:00', [4, 4, 4]],
  ['2027-01-04T00:00:00+01:00', [4, 4, 4]],
  ['2027-01-04T23:30:00-08:00', [4, 4, 4]],
  // Midnight in Warsaw.
  ['2027-01-03T23:00:00Z', [3, 3, 4]],
  ['2027-01-03 23:00:00+00:00', [3, 3, 4]],
  ['soon', [undefined, undefined, undefined]],
])('"%s" is a day in Los Angeles, London and Tokyo', (text, days) => {
  const read = ['America/Los_Angeles', 'Europe/London', 'Asia/Tokyo'].map((timeZone) => {
    vi.stubEnv('TZ', timeZone);
    return DeliveryProviderUtil.readDate(text)?.getDate();
  });
  vi.unstubAllEnvs();
  expect(read).toEqual(days);
});
