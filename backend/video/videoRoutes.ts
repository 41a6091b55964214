import { type Call, Refusal, Reply, Router } from '../http/Router';

/** The only film: its id, its file and its still picture, both in backend/pictures. */
export const film = { id: '4310', file: 'book.mp4', still: 'classic-1.webp' };

function requireFilm({ params }: Call): void {
  if (params.id?.replace(/\.json$/, '') !== film.id) throw new Refusal(404, { error: 'There is no such film.' });
}

/**
 * Plays the video service. Its films stand under /vimeo/ID, their data under /vimeo/api/v2/video/ID.json and the
 * embedded player under /vimeo/video/ID, which starts by itself when its address says autoplay=1.
 */
export function videoRoutes(): Router {
  return new Router()
    .on('GET /api/v2/video/:id', (call) => {
      requireFilm(call);
      return [{ id: Number(film.id), thumbnail_large: `${call.origin}/pictures/${film.still}` }];
    })
    .on('GET /video/:id', (call) => {
      requireFilm(call);
      const autoplay = call.url.searchParams.get('autoplay') === '1' ? 'autoplay' : '';
      return Reply.html(`<!doctype html><meta charset="utf-8"><title>Film</title>
<style>html, body { margin: 0; height: 100%; background: #000 } video { width: 100%; height: 100%; object-fit: cover }</style>
<video src="/pictures/${film.file}" muted playsinline ${autoplay}></video><div class="vp-controls invisible"></div>`);
    });
}
