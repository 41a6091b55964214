import type { ImageManipulation, PixelSize } from './types';

export type { ImageManipulation, PixelSize, PlacedPicture } from './types';

async function load(uri: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = uri;
  await image.decode();
  return image;
}

async function draw({ width, height }: PixelSize, paint: (context: CanvasRenderingContext2D) => void): Promise<string> {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser cannot draw pictures.');
  // JPEG has no transparency: what is left free would turn black.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, width, height);
  paint(context);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1));
  if (!blob) throw new Error('The browser could not save the picture.');
  return URL.createObjectURL(blob);
}

const sizeOf = ({ naturalWidth, naturalHeight }: HTMLImageElement): PixelSize => ({
  width: naturalWidth,
  height: naturalHeight,
});

export const imageManipulation: ImageManipulation = {
  getSize: async (uri) => sizeOf(await load(uri)),
  async rotate(uri, degrees) {
    const image = await load(uri);
    const { width, height } = sizeOf(image);
    const angle = (degrees * Math.PI) / 180;
    const [cos, sin] = [Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))];
    const turned = { width: Math.round(width * cos + height * sin), height: Math.round(width * sin + height * cos) };
    return draw(turned, (context) => {
      context.translate(turned.width / 2, turned.height / 2);
      context.rotate(angle);
      context.drawImage(image, -width / 2, -height / 2);
    });
  },
  async resize(uri, size) {
    const image = await load(uri);
    return draw(size, (context) => context.drawImage(image, 0, 0, size.width, size.height));
  },
  async overlay(baseUri, pictures) {
    const base = await load(baseUri);
    const layers = await Promise.all(
      pictures.map(async ({ uri, position }) => ({ image: await load(uri), ...position })),
    );
    return draw(sizeOf(base), (context) => {
      context.drawImage(base, 0, 0);
      for (const { image, x, y } of layers) context.drawImage(image, x, y);
    });
  },
  createWhiteSheet: (size) => draw(size, () => undefined),
};
