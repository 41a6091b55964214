import { Utilities } from '@/common/Utilities';
import { waitWithPatience } from '@/common/waitWithPatience';
import type { Face, FindFaces, PrepareToFindFaces } from './types';

/** Nothing when the finder fails. */
type Answer = readonly Face[] | undefined;

/** Photos are placed only after this. In milliseconds; a photo takes about 30, and the first one the download, too. */
const patience = 3000;

function startWorker(): (uri: string) => Promise<Answer> {
  const worker = new Worker('/face-finder/worker.js');
  const failure = new Promise<undefined>((resolve) => worker.addEventListener('error', () => resolve(undefined)));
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

const getFinder = () => (ask ??= startWorker());

/** Loading the finder takes longer than the patience on slow networks, and less time than choosing photos. */
export const prepareToFindFaces: PrepareToFindFaces = async () => void getFinder();

/** A slow answer is waited for once. Then there are no faces until it has come, and none any more after a failure. */
export const findFaces: FindFaces = async (uri) => {
  if (!isUsable) return [];
  const answer = getFinder()(uri);
  const faces = await waitWithPatience(answer, Utilities.sleep(patience));
  if (faces) return faces;
  isUsable = false;
  void answer.then((lateFaces) => (isUsable = Boolean(lateFaces)));
  return [];
};
