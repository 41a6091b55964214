import { fileURLToPath } from 'node:url';
import { build, type Rolldown } from 'vite';
import { afterAll, beforeAll } from 'vitest';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { photoFile } from '../e2e/support/photoFiles';
import { row } from './support/measure';

const count = 20;
let app: OpenApp;
beforeAll(async () => void (app = await openApp({ width: 1280, height: 844 })));
afterAll(() => app?.close());

row('Add a photo of 12 megapixels', async () => {
  const file = photoFile('photo.jpg', { width: 4032, height: 3024, orientation: 1, creationTime: 0 });
  const base64 = file.buffer.toString('base64');
  await app.page.waitForFunction(() => window.device);
  const [figure, reference] = await app.page.evaluate(
    async ([text, photos]) => {
      const content = await (await fetch(`data:image/jpeg;base64,${text}`)).blob();
      const files = Array.from({ length: photos }, (_, index) => new File([content], `${index}.jpg`));
      const time = async (work: () => Promise<unknown>) => {
        const start = performance.now();
        await work();
        return (performance.now() - start) / photos;
      };
      const options = { resizeWidth: 256, resizeHeight: 192 };
      return [
        await time(async () => window.device?.addFiles(files.map((its) => ({ file: its, album: 'Camera' })))),
        await time(async () => {
          for (const its of files) (await createImageBitmap(its, options)).close();
        }),
      ] as const;
    },
    [base64, count] as const,
  );
  return { figure, comparedWith: 'createImageBitmap to 256 px', reference, limit: 1.5 };
});

/** The app loads its modules by itself, so the page gets the analysis once more as a script of its own. */
async function bundleAnalysis(): Promise<string> {
  const [output] = (await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    resolve: {
      alias: { '@': fileURLToPath(new URL('../src', import.meta.url)) },
      extensions: ['.web.ts', '.ts', '.js', '.mjs'],
    },
    build: {
      write: false,
      lib: { entry: 'src/platform/photoAnalysis/index.ts', formats: ['iife'], name: 'photoAnalysis' },
    },
  })) as Rolldown.RolldownOutput[];
  return output?.output[0].code ?? '';
}

row('Analyse a photo', async () => {
  const { page } = app;
  await page.waitForFunction(() => window.device);
  await page.addScriptTag({ content: await bundleAnalysis() });
  const photos = Array.from({ length: count }, (_, index) =>
    photoFile(`${index}.jpg`, { width: 1200, height: 900, orientation: 1, creationTime: index }),
  );
  const [figure, reference] = await page.evaluate(
    async (texts) => {
      const { imageAnalysis } = (window as unknown as { photoAnalysis: typeof import('@/platform/photoAnalysis') })
        .photoAnalysis;
      const files = await Promise.all(
        texts.map(async (text, index) => {
          const content = await (await fetch(`data:image/jpeg;base64,${text}`)).blob();
          return { file: new File([content], `analysed ${index}.jpg`), album: 'Camera' };
        }),
      );
      await window.device?.addFiles(files);
      const stored = (await window.device?.photos()) ?? [];
      const uris = stored
        .filter(({ filename }) => filename.startsWith('analysed'))
        .map(({ id }) => `/device-photos/${id}?w=256`);
      const times: [analysis: number, decoding: number][] = [];
      for (const uri of [...uris, ...uris, ...uris]) {
        const thumbnail = await (await fetch(uri)).blob();
        const start = performance.now();
        (await createImageBitmap(thumbnail)).close();
        const decoded = performance.now();
        await imageAnalysis.analyze([{ uri, orientation: 1 }]);
        times.push([performance.now() - decoded, decoded - start]);
      }
      const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;
      return [median(times.map(([analysis]) => analysis)), median(times.map(([, decoding]) => decoding))] as const;
    },
    photos.map(({ buffer }) => buffer.toString('base64')),
  );
  return { figure, comparedWith: 'createImageBitmap of its thumbnail', reference, limit: 5 };
});
