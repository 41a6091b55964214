// The bundler makes pages only, so the service worker that answers the photos' addresses is built on its own.
import { join } from 'node:path';
import { root } from './processes.mjs';

/** Writes public/device-photos.js. The same sources give the same file. */
export async function buildPhotoWorker() {
  const { build } = await import('vite');
  await build({
    root,
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    resolve: { alias: { '@': join(root, 'src') }, mainFields: ['browser', 'main'] },
    build: {
      outDir: 'public',
      emptyOutDir: false,
      reportCompressedSize: false,
      lib: {
        entry: 'src/platform/simulatedDevice/worker/photoWorker.ts',
        formats: ['iife'],
        name: 'devicePhotos',
        fileName: () => 'device-photos.js',
      },
    },
  });
}
