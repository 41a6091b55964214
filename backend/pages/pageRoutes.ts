import { Refusal, Reply, Router } from '../http/Router';
import { messagesOf } from '../shop/messages';
import { type Language, regionOf } from '../shop/regions';
import { escapeHtml, page } from './page';
import { type PageKind, pageTexts } from './texts';

const brands = {
  quillmere: { name: 'Quillmere', color: '#c8553d' },
  dalvenport: { name: 'Dalvenport', color: '#2f7d6b' },
  ruskwell: { name: 'Ruskwell', color: '#1f2121' },
};
type Brand = (typeof brands)[keyof typeof brands];

/** Words in the brands' own addresses, in all languages. */
const kinds: [PageKind, RegExp][] = [
  ['privacy', /priva|prywat|datenschutz|osobni/],
  ['help', /help|pomoc|hilfe|support|ayuda|faq|aiuto/],
  ['contact', /about|o-nas|kontakt|conta[ck]t|servizio/],
  ['terms', /term|regulamin|nutzung|condic|podmink/],
];

/** The brands' web sites: https://HOST/PATH stands here under HOST/PATH. */
export function pageRoutes(): Router {
  return new Router()
    .on('GET /messages/:language/:id', ({ params, origin }) => {
      const { language } = regionOf(params.language ?? '');
      const message = messagesOf(language, origin).find(({ id }) => String(id) === params.id);
      if (!message) throw new Refusal(404, { error: 'There is no such message.' });
      const content = `<p>${escapeHtml(message.description)}</p>`;
      return Reply.html(page({ title: message.title, language, content }));
    })
    .on('GET /:host/*', ({ params }) => {
      const { host = '', '*': path = '' } = params;
      const kind = kinds.find(([, words]) => words.test(path))?.[0];
      const brand = Object.entries(brands).find(([key]) => host.includes(key))?.[1];
      if (!kind || !brand) throw new Refusal(404, { error: 'There is no such page.' });
      // The site for all countries names the language first in its paths.
      const { language } = regionOf(`${host} ${/^[a-z]{2}(?=\/)/.exec(path)?.[0] ?? ''}`);
      const title = pageTexts[language].titles[kind];
      return Reply.html(page({ title, language, color: brand.color, content: contentOf(kind, language, brand) }));
    });
}

function contentOf(kind: PageKind, language: Language, { name }: Brand): string {
  const texts = pageTexts[language];
  const say = (text: string) => escapeHtml(text.replace('{brand}', name));
  const note = `<p class="quiet">${say(texts.note)}</p>`;
  if (kind === 'contact') {
    const mail = `hello@${name.toLowerCase()}.example`;
    return `<p>${say(texts.contact.lead)}</p><div class="card"><p><a href="mailto:${mail}">${mail}</a></p><p><a href="tel:+48120000000">+48 12 000 00 00</a></p><p class="quiet">${say(texts.contact.hours)}</p></div>${note}`;
  }
  const isFolded = kind === 'help';
  const sections = texts[kind].map(([heading, text]) =>
    isFolded
      ? `<details><summary>${say(heading)}</summary><p>${say(text)}</p></details>`
      : `<h2>${say(heading)}</h2><p>${say(text)}</p>`,
  );
  return sections.join('') + note;
}
