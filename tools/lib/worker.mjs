// The app's bundler makes no service workers, and would leave all of TensorFlow in the worker that finds faces. So both
// are built on their own.
import { copyFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './processes.mjs';

async function buildWorker(entry, file) {
  const { build } = await import('vite');
  await build({
    root,
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    resolve: { alias: { '@': join(root, 'src') }, mainFields: ['browser', 'module', 'main'] },
    build: {
      outDir: 'public',
      emptyOutDir: false,
      reportCompressedSize: false,
      lib: { entry, formats: ['iife'], name: 'worker', fileName: () => file },
    },
  });
}

/** Writes public/device-photos.js and, into public/face-finder/, what the network there runs on. The same sources give the same files. */
export async function buildWorkers() {
  await buildWorker('src/platform/simulatedDevice/worker/photoWorker.ts', 'device-photos.js');
  await buildWorker('src/platform/photoAnalysis/faces/faceWorker.ts', 'face-finder/worker.js');
  const wasm = 'tfjs-backend-wasm-simd.wasm';
  copyFileSync(
    join(root, 'node_modules/@tensorflow/tfjs-backend-wasm/dist', wasm),
    join(root, 'public/face-finder', wasm),
  );
}
