import type { Pixels } from '@/platform/simulatedDevice/samples/Painter';

export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

const encode = (canvas: OffscreenCanvas): Promise<Blob> => canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 });

export function createCanvas(size: PictureSize): [OffscreenCanvas, OffscreenCanvasRenderingContext2D] {
  const canvas = new OffscreenCanvas(size.width, size.height);
  const context = canvas.getContext('2d', { alpha: false });
  if (!context) throw new Error('The browser cannot draw pictures.');
  return [canvas, context];
}

/** The size whose shorter side is `shorter`. Never larger than the picture, and panoramas end at four times as long. */
export function fitShorterSide({ width, height }: PictureSize, shorter: number): PictureSize {
  const scale = Math.min(1, shorter / Math.min(width, height), (4 * shorter) / Math.max(width, height));
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

/** Makes a smaller JPEG of a picture, turned as it is to be displayed. Fails when the browser cannot decode it. */
export async function shrink(file: Blob, shorter: number): Promise<Blob> {
  const bitmap = await createImageBitmap(file);
  const size = fitShorterSide(bitmap, shorter);
  const [canvas, context] = createCanvas(size);
  // Transparent places would turn black.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, size.width, size.height);
  context.imageSmoothingQuality = 'medium';
  context.drawImage(bitmap, 0, 0, size.width, size.height);
  bitmap.close();
  return encode(canvas);
}

export function encodePixels({ data, width, height }: Pixels): Promise<Blob> {
  const [canvas, context] = createCanvas({ width, height });
  context.putImageData(new ImageData(data, width, height), 0, 0);
  return encode(canvas);
}

/** Stands in for a photo that the browser cannot decode: hills and a sun, crossed out. */
export function drawPlaceholder(): Promise<Blob> {
  const [canvas, context] = createCanvas({ width: 256, height: 256 });
  context.fillStyle = '#e4e5e8';
  context.fillRect(0, 0, 256, 256);
  context.strokeStyle = '#9a9ca3';
  context.lineWidth = 8;
  context.lineJoin = context.lineCap = 'round';
  context.stroke(new Path2D('M72 84h112v88H72z M72 156l34-34 26 26 18-16 34 32 M64 196L192 60'));
  return encode(canvas);
}
