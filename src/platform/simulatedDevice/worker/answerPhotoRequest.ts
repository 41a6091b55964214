import { openDocuments } from '@/platform/fileSystem/documentCache';
import { openDeviceDatabase } from '@/platform/simulatedDevice/deviceDatabase';
import { imageTypeOf, typeBytes } from '@/platform/simulatedDevice/imageType';
import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { photoAddress, photoFolder, thumbnailWidth } from '@/platform/simulatedDevice/photoAddress';
import { copyOf } from '@/platform/simulatedDevice/pictureCopies';
import { createSampleFile, drawSample } from '@/platform/simulatedDevice/samples/sampleFile';
import { drawPlaceholder, shrink } from './pictures';

const notFound = () => new Response('There is no such photo.', { status: 404 });

const answerPicture = (picture: Blob, type = 'image/jpeg', headers?: Record<string, string>) =>
  new Response(picture, { headers: { 'content-type': type, 'x-content-type-options': 'nosniff', ...headers } });

/**
 * Files come from outside. Only pictures leave here, whatever a file calls itself: anything else could run scripts
 * at the app's address.
 */
async function answerFile(file: Blob | undefined): Promise<Response> {
  const type = file && imageTypeOf(new Uint8Array(await file.slice(0, typeBytes).arrayBuffer()));
  return type ? answerPicture(file, type) : notFound();
}

/** Readers of pixels have to know that these are not the photo's. */
const answerPlaceholder = async () => answerPicture(await drawPlaceholder(), undefined, { 'x-placeholder': '1' });

async function answerSample(photo: StoredPhoto, width: number): Promise<Response> {
  if (photo.isDamaged && width) return answerPlaceholder();
  if (width && width <= thumbnailWidth) return answerPicture(await drawSample(photo, width));
  const make = () => (width ? drawSample(photo, width) : createSampleFile(photo));
  return answerPicture(await copyOf(photoAddress(photo, width), make));
}

/** With "w" in the address it is a JPEG whose shorter side has about that many pixels, else the file as it was added. */
export async function answerPhotoRequest(url: URL): Promise<Response> {
  const id = url.pathname.slice(photoFolder.length);
  const width = Number(url.searchParams.get('w'));
  const database = await openDeviceDatabase();
  const thumbnail = width ? await database.get('thumbnails', id) : undefined;
  if (thumbnail && width <= thumbnailWidth) return answerPicture(thumbnail);

  const photo = await database.get('photos', id);
  if (!photo) return notFound();
  if (photo.seed !== undefined) return answerSample(photo, width);
  const original = await database.get('originals', id);
  if (!width) return answerFile(original);
  if (!thumbnail) return answerPlaceholder();
  const whole = (await database.get('readables', id)) ?? original ?? thumbnail;
  const copy = copyOf(photoAddress(photo, width), () => shrink(whole, width));
  return answerPicture(await copy.catch(() => thumbnail));
}

export async function answerDocumentRequest(url: URL): Promise<Response> {
  const file = await (await openDocuments()).match(url.pathname);
  return answerFile(await file?.blob());
}
