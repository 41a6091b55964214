import { Refusal, Reply, Router } from '../http/Router';
import { messagesOf } from '../shop/messages';
import { regionOf } from '../shop/regions';
import { escapeHtml, page } from './page';

/** The brand's web pages. */
export function pageRoutes(): Router {
  return new Router().on('GET /messages/:language/:id', ({ params, origin }) => {
    const { language } = regionOf(params.language ?? '');
    const message = messagesOf(language, origin).find(({ id }) => String(id) === params.id);
    if (!message) throw new Refusal(404, { error: 'There is no such message.' });
    const content = `<p>${escapeHtml(message.description)}</p>`;
    return Reply.html(page({ title: message.title, language, color: '#c8553d', content }));
  });
}
