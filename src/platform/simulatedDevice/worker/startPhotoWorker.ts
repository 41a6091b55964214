/** A page must not wait for ever for its pictures. Milliseconds. */
const patience = 5000;

const untilControlled = (workers: ServiceWorkerContainer) =>
  new Promise<void>((resolve) => {
    if (workers.controller) return resolve();
    workers.addEventListener('controllerchange', () => resolve(), { once: true });
  });

async function start(workers: ServiceWorkerContainer): Promise<void> {
  await workers.register('/device-photos.js');
  const { active } = await workers.ready;
  // After a forced reload the browser leaves the page without its worker until the worker claims it.
  if (!workers.controller) active?.postMessage('claim');
  await untilControlled(workers);
}

const timeOut = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error('the service worker did not take over')), patience);
  });

let starting: Promise<void> | undefined;

/**
 * The photos' addresses are answered by a service worker, so that they stay good after a reload and serve image
 * views, canvases and uploads alike. Wait for this before anything shows a photo.
 */
export function startPhotoWorker(): Promise<void> {
  const workers = globalThis.navigator?.serviceWorker;
  starting ??= (
    workers ? Promise.race([start(workers), timeOut()]) : Promise.reject(new Error('no service workers'))
  ).catch((error: unknown) => console.warn('Photos cannot be shown in this browser:', String(error)));
  return starting;
}
