import { expect, test, vi } from 'vitest';
import { mayLoad } from './mayLoad';

test('the screen decides about pages, and hears of what is for other apps', () => {
  const onShouldStartLoadWithRequest = vi.fn(({ url }: { url: string }) => !url.includes('paid'));
  const onOtherApp = vi.fn<(url: string) => void>();
  const screen = { onShouldStartLoadWithRequest, onOtherApp };
  const pages = ['https://gate.example/card', 'HTTP://gate.example', 'about:srcdoc', 'blob:https://gate.example/1'];
  for (const url of pages) expect(mayLoad(screen, { url })).toBe(true);
  expect(mayLoad(screen, { url: 'https://gate.example/paid' })).toBe(false);
  expect(onOtherApp).not.toHaveBeenCalled();

  onShouldStartLoadWithRequest.mockClear();
  const others = ['bank://pay/1', 'mailto:help@shop.example', 'intent://pay#Intent;end', 'file:///etc/hosts'];
  for (const url of others) {
    expect(mayLoad(screen, { url })).toBe(false);
    expect(mayLoad({}, { url })).toBe(false);
  }
  expect(onOtherApp.mock.calls.flat()).toEqual(others);
  expect(onShouldStartLoadWithRequest).not.toHaveBeenCalled();

  mayLoad(screen, { url: 'intent://pay/1?a=b#Intent;package=com.bank;scheme=bank;S.id=1;end' });
  expect(onOtherApp).toHaveBeenLastCalledWith('bank://pay/1?a=b');
});
