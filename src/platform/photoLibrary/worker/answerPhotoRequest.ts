import { openDocuments } from '@/platform/fileSystem/documentCache';
import { openDeviceDatabase } from '../deviceDatabase';
import { imageTypeOf, typeBytes } from '../imageType';
import type { StoredPhoto } from '../LibraryStorage';
import { photoFolder, thumbnailWidth } from '../photoAddress';
import { createSampleFile, drawSample } from '../samples/sampleFile';
import { drawPlaceholder, shrink } from './pictures';

const notFound = () => new Response('There is no such photo.', { status: 404 });

/** Only pictures leave here, whatever the file calls itself: anything else could run scripts at the app's address. */
async function answerPicture(file: Blob, headers?: Record<string, string>): Promise<Response> {
  const type = imageTypeOf(new Uint8Array(await file.slice(0, typeBytes).arrayBuffer()));
  if (!type) return notFound();
  return new Response(file, { headers: { 'content-type': type, 'x-content-type-options': 'nosniff', ...headers } });
}

async function answerPhoto(photo: StoredPhoto, width: number): Promise<Response> {
  if (photo.seed !== undefined)
    return answerPicture(await (width ? drawSample(photo, width) : createSampleFile(photo)));
  const database = await openDeviceDatabase();
  const original = () => database.get('originals', photo.id);
  const thumbnail = width ? await database.get('thumbnails', photo.id) : await original();
  // Readers of pixels have to know that these are not the photo's.
  if (!thumbnail) return width ? answerPicture(await drawPlaceholder(), { 'x-placeholder': '1' }) : notFound();
  if (width <= thumbnailWidth) return answerPicture(thumbnail);
  const whole = (await database.get('readables', photo.id)) ?? (await original()) ?? thumbnail;
  const larger = await shrink(whole, width).catch(() => thumbnail);
  return answerPicture(larger);
}

export async function answerPhotoRequest(url: URL): Promise<Response> {
  const photo = await (await openDeviceDatabase()).get('photos', url.pathname.slice(photoFolder.length));
  return photo ? answerPhoto(photo, Number(url.searchParams.get('w'))) : notFound();
}

export async function answerDocumentRequest(url: URL): Promise<Response> {
  const file = await (await openDocuments()).match(url.pathname);
  return file ? answerPicture(await file.blob()) : notFound();
}
