import { barcode, logo, presentation } from '../components';
import { type Tagged, tagged } from '../tagged';
import type { Theme } from './styles';
import { empty, filled, framed, group, type Half, marginOf, tilted, trio, whole } from './halves';
import { type Item, Sheet, type Size } from './Sheet';

/** Left and right page, or one picture over both. */
type Spread = [left: Half, right: Half] | ((page: Size) => Item[]);

/** Lies across the fold, with white around it and a line of text. */
const panorama = ([width, height]: Size): Item[] => {
  const photo = { width: width * 1.4, height: height * 0.68 };
  const x = width - photo.width / 2;
  return [
    { photo: [x, height * 0.12, photo.width, photo.height] },
    { text: [x, height * 0.12 + photo.height + 5, photo.width, 8], as: 'caption' },
  ];
};
/** One photo over both pages. */
const doublePage = ([width, height]: Size): Item[] => [{ bleeding: [0, 0, width * 2, height] }];

const [landscape, portrait] = [3 / 2, 2 / 3];

/** Short books get the first ones, long ones repeat them all. */
const spreads: Spread[] = [
  [whole, group(2, 1, portrait, true)],
  [group(1, 1, landscape, true), group(2, 2, landscape)],
  [filled(1, 1), filled(1, 2)],
  panorama,
  [trio(), group(1, 1, portrait, true)],
  [tilted, whole],
  [group(3, 2, landscape), group(1, 1, landscape, true)],
  doublePage,
  [group(1, 2, landscape), group(2, 1, portrait, true)],
  [filled(2, 2), group(1, 1, portrait, true)],
  [framed, trio(true)],
  [group(2, 2, portrait), trio()],
  [group(1, 1, portrait), group(1, 1, landscape, true)],
  [whole, whole],
];

const sheetOf = ([width, height]: Size, bleed: number) => new Sheet(width * 2, height, bleed);

const itemsOf = (spread: Spread, size: Size): Item[] =>
  typeof spread === 'function'
    ? spread(size)
    : [...spread[0]({ left: 0, size }), ...spread[1]({ left: size[0], size })];

function block(id: string, theme: Theme, size: Size, all: Spread[]): Tagged {
  const sheet = sheetOf(size, 3);
  const slides = all.map((spread, index) => {
    const slide = sheet.draw(`${id}-${index + 1}`, itemsOf(spread, size), theme, 'singlePage');
    // Smart creation would lay several photos over both pages, and the fold would cut one of them.
    const slideExcludedFromSmart = spread === doublePage;
    return { ...slide, smartThemePageConfig: tagged('SmartThemePageConfig', { slideExcludedFromSmart }) };
  });
  return presentation(id, theme.version, slides);
}

export const bookBlock = (theme: Theme, size: Size) => block(`block-${theme.id}`, theme, size, spreads);

/** Half of the first and of the last slide is end paper, which stays empty. */
export const bookBlockWithEndPapers = (theme: Theme, size: Size) =>
  block(`endpaper-block-${theme.id}`, theme, size, [[empty, filled(1, 1)], ...spreads, [filled(1, 1), empty]]);

/** Its pages are printed at half the size that they are drawn in, where captions would be too small to read. */
export const accordionBlock = ({ texts, ...theme }: Theme, size: Size) =>
  block(`accordion-${theme.id}`, { ...theme, texts: { ...texts, caption: texts.heading } }, size, [
    [filled(1, 1), filled(1, 1)],
    doublePage,
    [group(1, 1, landscape, true), whole],
    [whole, filled(1, 2)],
    [filled(1, 1), group(1, 1, 1, true)],
  ]);

/** Covers are drawn for a spine of this width, and the engine counts on it. In millimetres. */
export const designSpine = 20;

/** Back, spine and front of a book in one slide. The front photo comes first: smart creation gives it the first one. */
export function bookCover(theme: Theme, size: Size): Tagged {
  const id = `cover-${theme.id}`;
  const [width, height] = size;
  const margin = marginOf(size);
  const front = width + designSpine / 2;
  const room = width - designSpine / 2;
  const photoHeight = height * 0.7;
  const back = Math.min(width, height) * 0.3;
  const photo: Item =
    theme.id === 'porto'
      ? { bleeding: [front, 0, room, photoHeight + margin] }
      : { photo: [front + margin, margin, room - 2 * margin, photoHeight] };
  // Below it is room for a second line.
  const title = photoHeight + margin + (height - photoHeight - margin) * 0.2;
  const items: Item[] = [
    photo,
    { photo: [(room - back) / 2, (height - back) * 0.42, back, back] },
    { text: [front + margin, title, room - 2 * margin, 18], as: 'title' },
  ];
  const sheet = sheetOf(size, 3);
  const [right, bottom] = [width * 2 - margin, height - margin];
  // Printed once, at the lower edge of the last page.
  const marks = [
    barcode(`${id}-barcode`, sheet.at([right - 24, bottom + 2, 24, margin - 5]), 'lastPageMode'),
    logo(`${id}-logo`, sheet.at([right - 38, bottom + 2, 10, margin - 5]), 'lastPageMode'),
  ];
  return presentation(id, theme.version, [sheet.draw(`${id}-1`, items, theme, 'singlePage', theme.cover)], marks);
}

/** Of a cover with a window: the photo shows in it, the cloth hides the rest. */
export function clothCover(theme: Theme, size: Size): Tagged {
  const id = `cloth-cover-${theme.id}`;
  const [width, height] = size;
  const items: Item[] = [{ photo: [width * 1.27, height * 0.23, width * 0.46, height * 0.42] }];
  return presentation(id, theme.version, [sheetOf(size, 3).draw(`${id}-1`, items, theme, 'singlePage', theme.cover)]);
}
