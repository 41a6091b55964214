import type { PictureAnswer, PictureRequest } from './pictureWorker';

/** In milliseconds. */
const settlingTime = 60;
const timeBeforeRetry = 1000;
const picturesAtOnce = 6;

const waiting = new Map<number, PictureRequest>();
const running = new Map<number, PictureRequest>();
/** By the id of the request, for as long as its cell is there. */
const listeners = new Map<number, (picture: ImageBitmap | undefined) => void>();
let worker: Worker | undefined;
let lastId = 0;

function startWorker(): Worker {
  const started = new Worker(new URL('./pictureWorker', window.location.href));
  started.addEventListener('message', ({ data: { id, picture } }: MessageEvent<PictureAnswer>) => {
    listeners.get(id)?.(picture);
    picture?.close();
    running.delete(id);
    startNext();
  });
  // Its script comes over the network.
  started.addEventListener('error', () => {
    worker = undefined;
    for (const [id, request] of running) if (listeners.has(id)) waiting.set(id, request);
    running.clear();
    setTimeout(startNext, timeBeforeRetry);
  });
  return started;
}

function startNext(): void {
  for (const [id, request] of waiting) {
    if (running.size >= picturesAtOnce) return;
    waiting.delete(id);
    running.set(id, request);
    worker ??= startWorker();
    worker.postMessage(request);
  }
}

/**
 * Fills a square canvas of that side with the middle of a picture. What this answers empties it for the next one.
 *
 * Image elements would be simpler, but the browser stops the page for several frames when it clears away hundreds of
 * pictures that were scrolled past. So a worker reads them, a few at a time, and the page only copies them. Cells that
 * a long scroll draws for a frame or two ask for nothing, or those of the place where it ends would come last.
 */
export function drawInTurn(
  canvas: HTMLCanvasElement,
  picture: Omit<PictureRequest, 'id'>,
  onError: () => void,
): () => void {
  const context = canvas.getContext('2d');
  const id = (lastId += 1);
  listeners.set(id, (found) => (found ? context?.drawImage(found, 0, 0) : onError()));
  const timer = setTimeout(() => {
    waiting.set(id, { ...picture, id });
    startNext();
  }, settlingTime);
  return () => {
    clearTimeout(timer);
    waiting.delete(id);
    listeners.delete(id);
    context?.clearRect(0, 0, canvas.width, canvas.height);
  };
}
