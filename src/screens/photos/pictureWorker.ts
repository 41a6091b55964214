export interface PictureRequest {
  readonly id: number;
  readonly uri: string;
  /** In pixels: of the square that the picture fills, and of its corners. */
  readonly side: number;
  readonly radius: number;
}

/** Without a picture when it could not be read. */
export interface PictureAnswer {
  readonly id: number;
  readonly picture?: ImageBitmap;
}

/** The compiler knows pages only. */
interface WorkerScope {
  addEventListener(type: 'message', listener: (event: MessageEvent<PictureRequest>) => void): void;
  postMessage(answer: PictureAnswer, transfer?: Transferable[]): void;
}

/** The middle of the picture as the cell shows it: rounding its corners on the page would slow down every frame. */
async function read({ uri, side, radius }: PictureRequest): Promise<ImageBitmap> {
  const whole = await createImageBitmap(await (await fetch(uri)).blob());
  const canvas = new OffscreenCanvas(side, side);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser cannot draw pictures.');
  context.roundRect(0, 0, side, side, radius);
  context.clip();
  context.imageSmoothingQuality = 'medium';
  const length = Math.min(whole.width, whole.height);
  const [left, top] = [(whole.width - length) / 2, (whole.height - length) / 2];
  context.drawImage(whole, left, top, length, length, 0, 0, side, side);
  whole.close();
  return canvas.transferToImageBitmap();
}

const scope = globalThis as unknown as WorkerScope;

async function answer({ data }: MessageEvent<PictureRequest>): Promise<void> {
  const picture = await read(data).catch(() => undefined);
  scope.postMessage({ id: data.id, picture }, picture && [picture]);
}

scope.addEventListener('message', (event) => void answer(event));
