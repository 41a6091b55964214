/*
 * Runs as a service worker that answers requests for photos and documents at the app's own
 * address, so pages can use plain URLs for them. Other requests pass through untouched.
 */
import { documentFolder } from '@/platform/fileSystem/documentCache';
import { photoFolder } from '@/platform/simulatedDevice/photoAddress';
import { answerDocumentRequest, answerPhotoRequest } from './answerPhotoRequest';

interface WorkerEvent extends Event {
  waitUntil(work: Promise<unknown>): void;
}
interface FetchEvent extends WorkerEvent {
  readonly request: Request;
  respondWith(answer: Promise<Response>): void;
}
/** The compiler knows pages only. */
interface ServiceWorkerScope {
  readonly location: Location;
  readonly clients: { claim(): Promise<void> };
  skipWaiting(): Promise<void>;
  addEventListener(type: 'install' | 'activate' | 'message', listener: (event: WorkerEvent) => void): void;
  addEventListener(type: 'fetch', listener: (event: FetchEvent) => void): void;
}

const scope = globalThis as unknown as ServiceWorkerScope;

// Does not wait until pages with an earlier worker are closed.
scope.addEventListener('install', (event) => event.waitUntil(scope.skipWaiting()));
// Pages that are already open would otherwise stay without this worker until their next load.
scope.addEventListener('activate', (event) => event.waitUntil(scope.clients.claim()));
// Any message, whatever it holds, makes the worker claim the open pages again.
scope.addEventListener('message', (event) => event.waitUntil(scope.clients.claim()));

scope.addEventListener('fetch', (event) => {
  const url = new URL(event.request.url);
  // Without respondWith the browser handles the request itself.
  if (url.origin !== scope.location.origin) return;
  if (url.pathname.startsWith(photoFolder)) event.respondWith(answerPhotoRequest(url));
  if (url.pathname.startsWith(documentFolder)) event.respondWith(answerDocumentRequest(url));
});
