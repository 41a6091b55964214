import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';
import { getProductCardVideoTemplate } from './getProductCardVideoTemplate';
import { readPlayerMessage } from './readPlayerMessage';

test.each([
  ['{"name":"timeupdate","data":{"percent":"19"}}', 'onLoadEnd'],
  ['{"name":"timeupdate","data":{"percent":"20"}}', undefined],
  ['{"name":"timeupdate","data":{"percent":"NaN"}}', undefined],
  ['{"name":"timeupdate"}', undefined],
  ['{"name":"ended","data":{}}', 'onEnded'],
  ['{"name":"play"}', undefined],
  ['null', undefined],
  ['no JSON', undefined],
])('the message %s calls %s', (message, called) => {
  const listener = { onLoadEnd: vi.fn<() => void>(), onEnded: vi.fn<() => void>() };
  readPlayerMessage(message, listener);
  expect(Object.entries(listener).find(([, { mock }]) => mock.calls.length)?.[0]).toBe(called);
});

/** Runs the script in a page with a film and tells what it posts. */
function runInPage(address: string, act: (video: Record<string, () => void>, controls: Set<string>) => void) {
  const posts: unknown[] = [];
  const on: Record<string, () => void> = {};
  const classes = new Set<string>();
  const video = {
    currentTime: 1,
    duration: 8,
    addEventListener: (name: string, listener: () => void) => (on[name] = listener),
  };
  const controls = { classList: { contains: (name: string) => classes.has(name) } };
  const window = {
    ReactNativeWebView: { postMessage: (text: string) => posts.push(JSON.parse(text)) },
    addEventListener: () => undefined,
  };
  const page = {
    window,
    document: { querySelector: (selector: string) => (selector === 'video' ? video : controls) },
    setTimeout: (callback: () => void) => callback(),
    setInterval: (callback: () => void) => (on.tick = callback),
  };
  runInNewContext(getProductCardVideoTemplate(address), page);
  act(on, classes);
  return { posts, page };
}

test('the script in the player tells how far the film is and whether its controls show', () => {
  const { posts } = runInPage('https://player.example/video/1?controls=0', (on, classes) => {
    on.timeupdate!();
    classes.add('invisible');
    on.tick!();
    classes.delete('invisible');
    on.tick!();
    on.tick!();
  });
  expect(posts).toEqual([
    { name: 'timeupdate', data: { currentTime: 1, duration: 8, percent: '13' } },
    { name: 'controlschange', data: { visible: true } },
  ]);
});

test.each(['"; window.wasRun = true; "', '</script><script>window.wasRun = true', '\u2028window.wasRun = true'])(
  'an address from the offer stays a text in the script: %j',
  (address) => {
    const { page } = runInPage(address, () => undefined);
    expect(page.window).not.toHaveProperty('wasRun');
    expect(getProductCardVideoTemplate(address)).not.toMatch(/<\/?script|\u2028/);
  },
);
