import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { clipartFile, paintedCliparts } from '../designs/assets';
import type { FileFolder } from '../http/files';
import { Refusal, Reply, Router } from '../http/Router';
import type { State } from '../state/State';
import { openBook } from './toolPictures';
import type { Uploads } from './Uploads';

/** Addresses may ask for a size; the files here come in one size only. */
const withoutSize = (name: string) => name.replace(/_thumb_\d+x\d+$/, '');

/** Anything else could be a page with a script, which would run in the app's origin. */
const isHarmless = /^(application\/json|image\/(?!svg)[\w.+-]+)$/i;

/** Pictures of the editor's catalogue, and everything that was uploaded. */
export function storageRoutes(state: State, uploads: Uploads, pictures: FileFolder): Router {
  return new Router()
    .on('PUT /uploads/:id', (call) => uploads.receive(call))
    .on('GET /files/:id', ({ params }) => {
      const id = withoutSize(params.id ?? '');
      const upload = Object.hasOwn(state.data.uploads, id) ? state.data.uploads[id] : undefined;
      if (!upload?.isReceived) throw new Refusal(404, { error: 'There is no such file.' });
      const headers = {
        'content-type': isHarmless.test(upload.contentType) ? upload.contentType : 'application/octet-stream',
        'x-content-type-options': 'nosniff',
        'cache-control': 'private, max-age=31536000, immutable',
      };
      return new Reply(200, readFileSync(join(state.documents, id)), headers);
    })
    .on('GET /tools/media/:id/show', () => new Reply(200, openBook, { 'content-type': 'image/svg+xml' }))
    .on('GET /media/asset/:id', (call) => pictures.serve(call, `${withoutSize(call.params.id ?? '')}.webp`))
    .on('GET /media/clipart/:id', (call) => {
      const id = withoutSize(call.params.id ?? '');
      if (paintedCliparts.includes(id)) return pictures.serve(call, `${id}.webp`);
      const file = clipartFile(id);
      if (!file) throw new Refusal(404, { error: 'There is no such clipart.' });
      return new Reply(200, file, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' });
    });
}
