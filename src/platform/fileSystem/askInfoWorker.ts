import type { FileInfo } from './types';

let worker: Worker | undefined;

/** Reads and hashes a file beside the page: for hundreds of photos that takes seconds. */
export function askInfoWorker(uri: string): Promise<FileInfo | undefined> {
  return new Promise((resolve, reject) => {
    worker ??= new Worker(new URL('./infoWorker', window.location.href));
    const asked = worker;
    const { port1, port2 } = new MessageChannel();
    // Its script comes over the network.
    const fail = () => {
      if (worker === asked) worker = undefined;
      port1.close();
      reject(new Error('The worker for files did not start.'));
    };
    asked.addEventListener('error', fail, { once: true });
    port1.addEventListener('message', ({ data }: MessageEvent<FileInfo | undefined>) => {
      asked.removeEventListener('error', fail);
      port1.close();
      resolve(data);
    });
    port1.start();
    asked.postMessage(uri, [port2]);
  });
}
