import { decodeThumbnail } from '@/platform/photoAnalysis/decodeThumbnail.web';
import { faceFinderSize, loadFaceFinder } from './loadFaceFinder';
import type { Face } from './types';

/** The compiler knows pages only. */
interface WorkerScope {
  addEventListener(type: 'message', listener: (event: MessageEvent<string>) => void): void;
}

const loading = loadFaceFinder('/face-finder/');
// Each answer tells of a failure, and the first question may come long after it.
loading.catch(() => undefined);

async function findFaces(uri: string): Promise<Face[]> {
  const find = await loading;
  const pixels = await decodeThumbnail(uri, faceFinderSize).catch(() => undefined);
  return pixels ? find(pixels) : [];
}

/** Each question is the address of a photo, and brings the port for its answer: nothing when the finder fails. */
async function answer({ data, ports: [port] }: MessageEvent<string>): Promise<void> {
  port?.postMessage(await findFaces(data).catch(() => undefined));
}

(globalThis as unknown as WorkerScope).addEventListener('message', (event) => void answer(event));
