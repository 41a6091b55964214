import { beforeEach, expect, test, vi } from 'vitest';
import { openAddress } from '@/platform/openAddress';
import { openLink } from './openLink';

vi.mock('@/platform/openAddress', () => ({ openAddress: vi.fn<(address: string) => void>() }));
const open = vi.hoisted(() => vi.fn<(url: string) => Promise<void>>());
vi.mock('@/platform/urlOpener', () => ({ urlOpener: { open } }));

beforeEach(() => {
  vi.mocked(openAddress).mockReset();
  open.mockReset().mockRejectedValue(new Error('No app opens this'));
});

test.each([
  ['quillmere:///product-card/7', '/product-card/7'],
  ['Com.Example.Quillmere:///cart?from=mail', '/cart'],
  ['quillmere:///payment/success', undefined],
  ['quillmere:///payment/error?orderId=7', undefined],
  ['quillmere:///?deep_link_value=file:///etc/hosts', undefined],
])('of the links of its own, the app follows %s to %s', (link, path) => {
  openLink(link);
  expect(vi.mocked(openAddress).mock.calls).toEqual(path ? [[path]] : []);
  expect(open).not.toHaveBeenCalled();
});

test('other links go to the phone, but for those to its files', () => {
  for (const link of ['sms:+48120000000', 'whatsapp://send?text=Hi', 'file:///etc/hosts', 'CONTENT://media/1']) {
    openLink(link);
  }
  expect(open.mock.calls).toEqual([['sms:+48120000000'], ['whatsapp://send?text=Hi']]);
});
