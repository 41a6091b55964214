import type { NextTask } from './types';

const waiting: (() => void)[] = [];
let sender: MessagePort | undefined;

/** Messages arrive as tasks of their own, without the 4 ms that browsers add to nested timers. */
function createSender(): MessagePort {
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = () => waiting.shift()?.();
  return port2;
}

export const nextTask: NextTask = () =>
  new Promise((resolve) => {
    waiting.push(resolve);
    (sender ??= createSender()).postMessage(null);
  });
