import type { Size } from '../../designs/pages/Sheet';
import type { Tagged } from '../../designs/tagged';
import { type DesignKind, designName, themeDesign, themes } from '../../designs/themes';
import { designSlide, type SlideContent } from '../designSlide';
import { closedBook, contactShadow, leafShadow, openBook, spiral, surface } from '../objects';
import type { PhotoName } from '../photos';
import type { Scene } from './Scene';

const width = 900;
const height = 640;
const may = { name: '05', year: '2027', weekDays: ['1', '2', '3', '4', '5', '6', '7'], first: 5, days: 31 };

/** One slide of a theme, as it comes out of the editor. */
function draw(kind: DesignKind, theme: string, page: Size, index: number, content: Omit<SlideContent, 'size'>) {
  const design = themeDesign(kind, designName(theme, page))!;
  const isBook = /block|cover/.test(kind);
  const slides = design.slides as Tagged[];
  const globals = (design.globalComponents as Tagged[]).filter(
    ({ hideOnFirstPage }) => index > 0 || !hideOnFirstPage || slides.length === 1,
  );
  const size: Size = [page[0] * (isBook ? 2 : 1), page[1]];
  return designSlide(slides[index]!, { ...content, size }, globals);
}

const part = (x: number, y: number, w: number, h: number, inner: string, style = '') =>
  `<div style="position:absolute;left:${x}px;top:${y}px;width:${w}px;height:${h}px;${style}">${inner}</div>`;
const sheet = (x: number, y: number, w: number, h: number, turn: number, inner: string) =>
  part(x, y, w, h, inner, `transform:rotate(${turn}deg);box-shadow:0 1px 2px #0005,8px 14px 24px #3a241050`);

interface Look {
  ground: string;
  photos: PhotoName[];
  title: string;
  bookCover: string;
}
const looks: Record<string, Look> = {
  porto: { ground: '#e9e4dc', photos: ['peaks', 'lake', 'sunset', 'dawn'], title: 'Lofoten', bookCover: '#f4f1ec' },
  sahara: {
    ground: '#e6d5c0',
    photos: ['dunes', 'sunset', 'fields', 'beach'],
    title: 'Merzouga',
    bookCover: '#cbb28c',
  },
  nordlys: { ground: '#b9c3d1', photos: ['stars', 'dawn', 'peaks', 'lake'], title: 'Tromsø', bookCover: '#141d2c' },
};

/** The front cover, cut out of the whole one. */
const front = (theme: string, side: number, { photos, title }: Look) =>
  part(
    -side,
    0,
    side * 2,
    side,
    draw('book-cover', theme, [200, 200], 0, { width: side * 2, photos: [photos[1]!, photos[0]!], texts: [title] }),
  );

const compositions: Record<string, (theme: string, look: Look) => string> = {
  book: (theme, look) => {
    const pages = (index: number, photos: PhotoName[]) =>
      draw('book-block', theme, [200, 200], index, { width: 660, photos, texts: [`${look.title}, 14.07`] });
    return (
      openBook({
        x: 205,
        y: 235,
        width: 660,
        height: 330,
        turn: -3,
        cover: look.bookCover,
        pages: pages(0, look.photos),
      }) +
      closedBook({ x: 46, y: 48, width: 236, height: 236, turn: -7, front: front(theme, 236, look), thickness: 12 })
    );
  },
  'wall-calendar': (theme, { photos, title }) => {
    const page = (index: number, photo: PhotoName) =>
      draw('wall-calendar', theme, [210, 297], index, { width: 372, photos: [photo], texts: [title], month: may }) +
      spiral(372, 13);
    return sheet(66, 60, 372, 526, -4, page(0, photos[0]!)) + sheet(462, 62, 372, 526, 2, page(1, photos[1]!));
  },
  'desk-calendar': (theme, { photos }) => {
    const page = (index: number, photo: PhotoName) =>
      draw('desk-calendar', theme, [210, 100], index, { width: 640, photos: [photo], month: may }) + spiral(640, 15);
    return (
      sheet(66, 40, 480, 229, -6, `<div style="zoom:.75" class="fill">${page(0, photos[0]!)}</div>`) +
      sheet(182, 262, 640, 305, 2, page(1, photos[1]!))
    );
  },
  planner: (theme, { photos }) => {
    const page = (photo: PhotoName) =>
      draw('planner', theme, [200, 450], 0, { width: 262, photos: [photo], month: may }) + spiral(262, 11);
    return sheet(150, 26, 262, 590, -2, page(photos[0]!)) + sheet(490, 26, 262, 590, 2, page(photos[1]!));
  },
  'year-sheet': (theme, { photos }) =>
    sheet(
      236,
      20,
      428,
      600,
      0,
      draw('year-sheet', theme, [500, 700], 0, { width: 428, photos, month: { ...may, name: '01' } }),
    ),
  card: (theme, { photos, title }) => {
    const print = (index: number) =>
      draw('card', theme, [150, 100], 0, { width: 480, photos: photos.slice(index), texts: [title] });
    return sheet(50, 62, 480, 320, -7, print(1)) + sheet(360, 258, 480, 320, 4, print(0));
  },
  retro: (theme, { photos, title }) => {
    const print = (index: number) =>
      draw('retro', theme, [102, 127], 0, { width: 330, photos: photos.slice(index), texts: [index ? '' : title] });
    return sheet(96, 56, 330, 411, -8, print(1)) + sheet(454, 152, 330, 411, 5, print(0));
  },
};

/** What the cards show on which people choose the look of their product. */
export const designPictures: Scene[] = Object.entries(compositions).flatMap(([kind, compose]) =>
  themes.map(({ id }) => {
    const look = looks[id]!;
    const shade =
      kind === 'year-sheet' ? contactShadow(240, 600, 420, 20) : leafShadow(kind === 'book' ? 560 : -120, -90, 520, 40);
    return {
      name: `theme-${kind}-${id}`,
      width,
      height,
      html: surface(look.ground, '0.8 0.8', 0.06) + shade + compose(id, look),
    };
  }),
);
