import { createCanvas, type PictureSize } from '@/platform/simulatedDevice/worker/pictures';
import type { Pixels } from './Painter';
import { frameShot, type Shot } from './Shot';

/** Height of the copies that small pictures are made of: all landscapes together take 50 MB so. */
const smallHeight = 480;
const smallViews = new Map<number, Promise<ImageBitmap>>();

async function readView(view: number, options?: ImageBitmapOptions): Promise<ImageBitmap> {
  // Also without a network, once it was there.
  const response = await fetch(`/device-samples/${String(view).padStart(2, '0')}.webp`, { cache: 'force-cache' });
  return createImageBitmap(await response.blob(), options);
}

/** Grids ask for dozens of small pictures at once. */
function readSmallView(view: number): Promise<ImageBitmap> {
  const known = smallViews.get(view);
  if (known) return known;
  const reading = readView(view, { resizeHeight: smallHeight, resizeQuality: 'medium' });
  smallViews.set(view, reading);
  reading.catch(() => smallViews.delete(view));
  return reading;
}

/** The photo as displayed. */
export async function drawShot(shot: Shot, size: PictureSize): Promise<Pixels> {
  const { left, top, width, height, isMirrored, light } = frameShot(shot, size.width / size.height);
  const isSmall = size.height <= height * smallHeight;
  const view = await (isSmall ? readSmallView(shot.view) : readView(shot.view));
  const [canvas, context] = createCanvas(size);
  context.imageSmoothingQuality = 'high';
  if (isMirrored) context.setTransform(-1, 0, 0, 1, canvas.width, 0);
  const part = [left * view.width, top * view.height, width * view.width, height * view.height] as const;
  context.drawImage(view, ...part, 0, 0, canvas.width, canvas.height);
  if (!isSmall) view.close();
  if (light) {
    context.globalCompositeOperation = 'soft-light';
    context.fillStyle = light;
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  return context.getImageData(0, 0, canvas.width, canvas.height);
}
