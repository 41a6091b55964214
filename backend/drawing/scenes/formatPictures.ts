import { allProducts, type CatalogueProduct, type Format } from '../../shop/offer/catalogue';
import type { ProductKey } from '../../shop/texts/types';
import { calendarSheet, contactShadow, print, spiral, standingBox } from '../objects';
import { photo } from '../photoFrames';
import { mug } from '../mug';
import {
  accordion,
  classicCover,
  designSheet,
  deskCalendar,
  linenCover,
  planner,
  quickCover,
  retroPrint,
  standing,
  strip,
  yearbookCover,
  yearSheet,
} from './samples';
import { cutout, type Scene } from './Scene';

interface Size {
  width: number;
  height: number;
}

const standingProduct = (size: Size, depth: number, side: string, front: string) =>
  contactShadow(240 - size.width * 0.57, 180 + size.height / 2, size.width * 1.22) +
  standingBox({ ...size, depth, turn: 24, side, front });

const sheet = ({ width, height }: Size, content: string) =>
  `<div style="position:absolute;left:${240 - width / 2}px;top:${180 - height / 2}px;width:${width}px;height:${height}px;box-shadow:0 1px 3px #0004,8px 10px 16px #2a1a0e40">${content}</div>`;

const drawings: Record<ProductKey, (size: Size) => string> = {
  classic: (size) =>
    standingProduct(size, 26, 'linear-gradient(90deg,#1d323c,#36596a)', classicCover(size.width * 0.092)),
  linen: (size) => standingProduct(size, 32, 'linear-gradient(90deg,#7d6d52,#a8977a)', linenCover),
  quick: (size) => standingProduct(size, 9, '#c9c0b0', quickCover),
  canvas: (size) => standingProduct(size, 24, 'linear-gradient(90deg,#3b3440,#6b5d66)', photo('dawn')),
  poster: ({ width, height }) =>
    `<div class="paper" style="position:absolute;left:${240 - width / 2}px;top:${180 - height / 2}px;width:${width}px;height:${height}px;padding:14px;box-shadow:0 1px 3px #0004,8px 10px 16px #2a1a0e40">${photo('stars')}</div>`,
  accordion: () => contactShadow(30, 246, 420) + standing(40, 110, accordion(150, strip.slice(0, 3)), 0),
  wallCalendar: () =>
    `<div style="position:absolute;left:134px;top:22px;width:212px;height:318px;box-shadow:0 1px 3px #0004,8px 10px 16px #2a1a0e40">${calendarSheet('lake', '07', 10)}${spiral(212, 9)}</div>`,
  deskCalendar: () =>
    contactShadow(60, 284, 370) +
    `<div style="position:absolute;left:62px;top:82px">${deskCalendar(350, '05', 'peaks')}</div>`,
  yearbook: (size) =>
    standingProduct(size, 42, 'linear-gradient(90deg,#4a1f1a,#7a3a30)', yearbookCover(size.width * 0.14)),
  planner: (size) => sheet(size, planner(size.width, 'fields')),
  yearSheet: (size) => sheet(size, yearSheet(size.width, 'lake')),
  mug: () => mug(122, 62, 232, 'sunset'),
  // The app cuts these to a square.
  retro: () =>
    retroPrint('beach', 128, 72, 150, -9) + retroPrint('dunes', 208, 78, 150, 7) + retroPrint('lake', 164, 92, 156, -1),
  card: () =>
    [
      [118, 74, -8],
      [142, 146, 4],
    ]
      .map(([x, y, turn], index) => {
        const inner = designSheet('card', 'porto', [150, 100], 222, [index ? 'fields' : 'sunset'], ['Anna & Jan']);
        return `<div class="lying" style="position:absolute;left:${x}px;top:${y}px;width:222px;height:148px;transform:rotate(${turn}deg)">${inner}</div>`;
      })
      .join(''),
  prints: () => print('lake', 92, 74, 250, -10) + print('dunes', 142, 100, 250, 5) + print('sunset', 112, 128, 256, -2),
};

/** In centimetres. */
function measure({ name }: Format): Size {
  const sheets: Record<string, Size> = { A3: { width: 30, height: 42 }, A4: { width: 21, height: 30 } };
  const [width = 0, height = 0] = name.match(/\d+/g)?.map(Number) ?? [];
  return sheets[name] ?? { width, height };
}
const longestEdge = (format: Format) => Math.max(measure(format).width, measure(format).height);

function drawFormat({ key, formats }: CatalogueProduct, format: Format): Scene {
  const { width, height } = measure(format);
  const edge = longestEdge(format);
  // High ones leave less room than wide ones.
  const unit = (width > height ? 330 : 270) / edge;
  // Softened: the smallest still has to be seen well.
  const scale = Math.sqrt(edge / Math.max(...formats.map(longestEdge)));
  const drawing = drawings[key]({ width: width * unit, height: height * unit });
  return cutout(`format-${format.id}`, `<div class="fill" style="transform:scale(${scale})">${drawing}</div>`);
}

/** Each format alone, in its own proportions, larger ones larger. */
export const formatPictures: Scene[] = allProducts.flatMap((product) =>
  product.formats.map((format) => drawFormat(product, format)),
);
