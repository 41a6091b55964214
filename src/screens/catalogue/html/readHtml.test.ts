import { expect, test } from 'vitest';
import { readHtml } from './readHtml';
import { readInlineStyle } from './readInlineStyle';

/** Paragraphs as text, with the innermost element of each piece in front of it. */
const read = (html: string) =>
  readHtml(html).map((block) => {
    if ('picture' in block) return `${block.picture} (${block.words})`;
    if ('promoCode' in block) return `[${block.promoCode}]`;
    const runs = block.runs.map(({ text, elements }) => `${elements.at(-1)?.tag ?? ''}|${text}`);
    return (block.marker ? `${block.marker} ` : '') + runs.join('');
  });

test.each([
  ['a plain text', 'Fast &amp; good&nbsp;!', ['|Fast & good\u00a0!']],
  ['white space between elements', '<p> One  <b>two</b>\n three </p>\n<p>four</p>', ['p|One b|twop| three', 'p|four']],
  ['a line break that ends a block', 'one<br>two<br/> <p>three<br></p>', ['|one\n|two', 'p|three']],
  ['a list', '<ol><li>a</li><li>b<ul><li>c</li></ul></li></ol>', ['1. li|a', '2. li|b', '• li|c']],
  ['a promo code in pieces', 'Use <promo>SU<b>NNY<i>20</i></b></promo> now', ['|Use', '[SUNNY20]', '|now']],
  [
    'pictures of the web, and of nowhere else',
    '<p>one <img src=" https://a.example/1.png" alt="A mug"> two</p><img src="file:///x"><img src="/x"><img>',
    ['p|one', 'https://a.example/1.png (A mug)', 'p|two'],
  ],
  ['tags left open', '<p>one<b>two<p>three', ['p|oneb|two', 'p|three']],
  ['scripts, styles and frames', '<script>alert(1)</script><style>p{}</style><iframe src="x">no</iframe>yes', ['|yes']],
  ['nothing', '<p> <br> </p>', []],
])('reads %s', (_, html, blocks) => {
  expect(read(html)).toEqual(blocks);
});

test('keeps the text of elements that are nested without end', () => {
  const [block, ...others] = readHtml(`${'<b>x'.repeat(20_000)}${'</b>'.repeat(20_000)}y`);
  const runs = block && 'runs' in block ? block.runs : [];
  expect(others).toEqual([]);
  expect(runs.map(({ text }) => text).join('')).toBe(`${'x'.repeat(20_000)}y`);
  expect(runs.at(-1)?.elements).toEqual([]);
  expect(Math.max(...runs.map(({ elements }) => elements.length))).toBeLessThan(1000);
});

test('a long row of line breaks takes no time', () => {
  const text = `x${'\n'.repeat(100_000)}y`;
  const start = performance.now();
  expect(read(`<pre>${text}\n\n</pre>`)).toEqual([`pre|${text}`]);
  expect(performance.now() - start).toBeLessThan(1000);
});

test.each([
  ['https://shop.example/a', 'https://shop.example/a'],
  [' MAILTO:a@shop.example', 'MAILTO:a@shop.example'],
  ['tel:123', 'tel:123'],
  ['javascript:alert(1)', undefined],
  ['java\nscript:alert(1)', undefined],
  ['data:text/html,x', undefined],
  ['/relative', undefined],
])('a link to "%s" opens %s', (href, link) => {
  const [block] = readHtml(`<a href="${href}">x</a>`);
  expect(block && 'runs' in block && block.runs[0]?.elements[0]?.link).toBe(link);
});

test('an element sets colour, alignment, lines and fonts that the app ships', () => {
  const css =
    'color:#fff; text-align: center; font-family: "Strange", Lato; position: fixed; text-decoration:underline';
  expect(readInlineStyle(css, ['Lato'])).toEqual({
    color: '#fff',
    textAlign: 'center',
    fontFamily: 'Lato',
    textDecorationLine: 'underline',
  });
  expect(readInlineStyle('color: url(http://x)', [])).toEqual({});
});
