import { expect, onTestFinished, test, vi } from 'vitest';
import { guardFromAddresses, openAddress } from './openAddress';

const router = vi.hoisted(() => ({ navigate: vi.fn<(address: string) => void>() }));
vi.mock('@/platform/router', () => ({ router }));

test('of two addresses that wait for one answer the last opens; one that leads back waits for none', async () => {
  const answers: ((mayOpen: boolean) => void)[] = [];
  const release = guardFromAddresses(() => new Promise((resolve) => answers.push(resolve)));
  onTestFinished(release);
  const opened = () => router.navigate.mock.calls.splice(0).map(([address]) => address);

  const asked = ['/messages', '/cart'].map(openAddress);
  await Promise.all(['/editor/presentation', '/terms', 'https://shop.example/cart'].map(openAddress));
  expect(opened()).toEqual(['/editor/presentation', '/terms', 'https://shop.example/cart']);
  answers[0]!(true);
  await Promise.all(asked);
  expect([answers.length, ...opened()]).toEqual([1, '/cart']);

  const refused = openAddress('/messages');
  answers[1]!(false);
  await refused;
  expect(opened()).toEqual([]);
});
