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
