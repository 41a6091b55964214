import { File, Paths } from 'expo-file-system';
import { SaveFormat } from 'expo-image-manipulator';
import { decode } from 'jpeg-js';
import { nextTask } from '@/platform/nextTask';
import { openPicture } from './openPicture';
import { encodeBitmap, type Pixels, putPixels } from './pixels';
import type { ImageManipulation } from './types';

export type { ImageManipulation, PixelSize, PlacedPicture } from './types';

type Context = ReturnType<typeof openPicture>;

async function save(context: Context): Promise<string> {
  const image = await context.renderAsync();
  return (await image.saveAsync({ compress: 1, format: SaveFormat.JPEG })).uri;
}

async function readPixels(uri: string): Promise<Pixels> {
  const jpeg = await save(openPicture(uri));
  return decode(await new File(jpeg).bytes(), { useTArray: true });
}

let written = 0;

/** The library cannot lay pictures over each other, but turns a plain bitmap into a JPEG. */
async function savePixels(pixels: Pixels): Promise<string> {
  const file = new File(Paths.cache, `overlay-${Date.now()}-${(written += 1)}.bmp`);
  file.write(encodeBitmap(pixels));
  try {
    return await save(openPicture(file.uri));
  } finally {
    file.delete();
  }
}

export const imageManipulation: ImageManipulation = {
  async getSize(uri) {
    const { width, height } = await openPicture(uri).renderAsync();
    return { width, height };
  },
  rotate: (uri, degrees) => save(openPicture(uri).rotate(degrees)),
  resize: (uri, size) => save(openPicture(uri).resize(size)),
  async overlay(baseUri, pictures) {
    const base = await readPixels(baseUri);
    for (const { uri, position } of pictures) {
      putPixels(base, await readPixels(uri), position.x, position.y);
      // Reading one holds up the whole app.
      await nextTask();
    }
    return savePixels(base);
  },
  createWhiteSheet: ({ width, height }) =>
    savePixels({ width, height, data: new Uint8Array(width * height * 4).fill(255) }),
};
