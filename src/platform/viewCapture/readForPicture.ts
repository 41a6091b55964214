/** In milliseconds. */
const longestWait = 60_000;

export interface FileRequest {
  readonly address: string;
  /** Of a picture that is larger than it will be seen, in pixels. */
  readonly size?: { readonly width: number; readonly height: number };
}

let known = new Map<string, Promise<string>>();

/** Beside the page, and before it gets to know the picture: each byte of it costs time there. */
async function shrink(picture: Blob, { width, height }: NonNullable<FileRequest['size']>): Promise<Blob> {
  try {
    const options = { resizeWidth: width, resizeHeight: height, resizeQuality: 'medium' } as const;
    const bitmap = await createImageBitmap(picture, options);
    const canvas = new OffscreenCanvas(width, height);
    canvas.getContext('bitmaprenderer')?.transferFromImageBitmap(bitmap);
    // It keeps what is transparent.
    return await canvas.convertToBlob({ type: 'image/webp', quality: 0.9 });
  } catch {
    // Drawings have no pixels to be counted.
    return picture;
  }
}

const toAddress = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.addEventListener('load', () => resolve(reader.result as string));
    reader.addEventListener('error', () => reject(reader.error ?? new Error('The content could not be read')));
    reader.readAsDataURL(file);
  });

const nameOf = ({ address, size }: FileRequest) => `${size?.width} ${size?.height} ${address}`;

/** Empty for what can't be had: the picture is then drawn without it. */
async function read(request: FileRequest): Promise<string> {
  const { address, size } = request;
  // What the browser has kept of another server's picture comes without the permission to read it.
  const isForeign = new URL(address, location.href).origin !== location.origin;
  try {
    const response = await fetch(address, {
      cache: isForeign ? 'reload' : 'default',
      signal: AbortSignal.timeout(longestWait),
    });
    if (!response.ok) throw new Error(`Status ${response.status}`);
    const file = await response.blob();
    return await toAddress(size ? await shrink(file, size) : file);
  } catch {
    known.delete(nameOf(request));
    return '';
  }
}

/**
 * The contents of files as addresses that need no request, in the same order. What the last call had is not read again:
 * most of a project's picture stays the same from one to the next.
 */
export function readForPicture(requests: readonly FileRequest[]): Promise<string[]> {
  const contents = new Map<string, Promise<string>>();
  const answers = requests.map((request) => {
    const name = nameOf(request);
    const content = contents.get(name) ?? known.get(name) ?? read(request);
    contents.set(name, content);
    return content;
  });
  known = contents;
  return Promise.all(answers);
}
