import { Utilities } from '@/common/Utilities';
import { waitWithPatience } from '@/common/waitWithPatience';
import type { Face, FindFaces, PrepareToFindFaces } from './types';

/** Nothing when the finder fails. */
type Answer = readonly Face[] | undefined;

/** Photos are placed only after this. In milliseconds; most take a third of it. */
const usualTime = 100;
/** So much longer may the first one take, with the download, and all others together that are chosen at once. */
const patience = 3000;

function startWorker(): (uri: string) => Promise<Answer> {
  const worker = new Worker('/face-finder/worker.js');
  const failure = new Promise<undefined>((resolve) => {
    worker.addEventListener('error', () => {
      // There may be a network again when the photos are placed.
      ask = undefined;
      resolve(undefined);
    });
  });
  return (uri) => {
    const { port1, port2 } = new MessageChannel();
    const answer = new Promise<Answer>((resolve) => {
      port1.addEventListener('message', ({ data }: MessageEvent<Answer>) => {
        port1.close();
        resolve(data);
      });
    });
    port1.start();
    worker.postMessage(uri, [port2]);
    return Promise.race([answer, failure]);
  };
}

let ask: ReturnType<typeof startWorker> | undefined;
let isUsable = true;
let patienceLeft = patience;
let lastAnswerTime = 0;

const getFinder = () => (ask ??= startWorker());

/** Loading the finder takes longer than the patience on slow networks, and less time than choosing photos. */
export const prepareToFindFaces: PrepareToFindFaces = async () => {
  patienceLeft = patience;
  getFinder();
};

/** Once the patience is used up, there are no faces until the slow answer has come, and none any more after a failure. */
export const findFaces: FindFaces = async (uri) => {
  if (!isUsable) return [];
  const start = Date.now();
  const answer = getFinder()(uri);
  const faces = await waitWithPatience(answer, Utilities.sleep(patienceLeft));
  const end = Date.now();
  // Photos that are asked about together are answered one after the other.
  if (lastAnswerTime) patienceLeft -= Math.max(0, end - Math.max(start, lastAnswerTime) - usualTime);
  lastAnswerTime = end;
  if (faces) return faces;
  isUsable = false;
  void answer.then((lateFaces) => (isUsable = Boolean(lateFaces)));
  return [];
};
