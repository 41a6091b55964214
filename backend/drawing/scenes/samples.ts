import { calendarSheet, onPage, pageText, spiral, surface } from '../objects';
import { photo } from '../photoFrames';
import type { PhotoName } from '../photos';
import type { Size } from '../../designs/pages/Sheet';
import type { Tagged } from '../../designs/tagged';
import { designName, themeDesign } from '../../designs/themes';
import { designSlide } from '../designSlide';
import { title } from './Scene';

export const classicCover = (size: number) =>
  `${photo('lake')}${title('Lofoten', `left:14%;top:13%;color:#fff;font-size:${size}px;letter-spacing:.04em;text-shadow:0 1px 8px #0006`)}`;
export const linenCloth = '#dccdb2';
export const linenCover = `${surface(linenCloth, '0.012 0.6', 0.3)}${surface('#0000', '0.6 0.012', 0.28)}<div style="position:absolute;left:28%;top:24%;width:44%;height:40%;box-shadow:inset 0 0 0 3px #fff9,0 0 0 1px #7b6a4e,inset 2px 3px 6px #0008">${photo('sunset', '60 100 200 190')}</div>${title('M &amp; J', 'left:0;right:0;top:72%;text-align:center;color:#4a3a24;font-size:26px;letter-spacing:.2em;font-weight:600')}`;
export const quickCover = `<div class="fill" style="background:#f3ede2"></div><div style="position:absolute;left:10%;right:10%;top:10%;height:62%">${photo('beach')}</div>${title('Summer', 'left:10%;top:78%;color:#2d6f78;font-size:24px')}`;

export const yearbookCover = (size: number) =>
  `<div class="fill" style="background:#6d2f27">${surface('#0000', '0.9 0.9', 0.18)}</div><div style="position:absolute;left:12%;right:12%;top:9%;height:58%">${photo('fields', '60 0 280 300')}</div>${title('2026', `left:0;right:0;top:75%;text-align:center;color:#f3e3d2;font-size:${size}px;letter-spacing:.14em`)}`;

export const panorama = onPage('dawn', 0, 0, 100, 100, '0 40 400 200');
export const tripPages =
  onPage('lake', 0, 0, 50, 100, '70 0 220 300') +
  onPage('peaks', 54, 8, 42, 43) +
  onPage('sunset', 54, 54, 20, 30, '60 90 170 200') +
  onPage('stars', 76, 54, 20, 30, '220 170 160 130') +
  pageText('Lofoten, 12–19.07', 54, 87.5, 15, 'font-weight:500');
export const weddingPages =
  onPage('sunset', 6, 10, 38, 80, '60 60 200 240') +
  onPage('fields', 50, 0, 50, 62) +
  onPage('dawn', 56, 68, 18, 22) +
  onPage('peaks', 76, 68, 18, 22);
export const yearPages =
  onPage('dawn', 4, 5, 42, 43) +
  onPage('peaks', 4, 51, 20, 28) +
  onPage('stars', 26, 51, 20, 28) +
  pageText('05 / 2026', 4, 83, 16) +
  onPage('fields', 50, 0, 50, 100, '60 0 200 300');

export const strip: PhotoName[] = ['beach', 'sunset', 'dunes', 'lake', 'fields', 'stars', 'dawn'];
/** The panels of an accordion book, folded in and out on a table. */
export function accordion(size: number, names: PhotoName[], fold = 38): string {
  const step = size * Math.cos((fold * Math.PI) / 180);
  const panels = names.map((name, index) => {
    const isOut = index % 2 === 0;
    const shade = isOut ? 'linear-gradient(90deg,#fff3,#0000 60%,#0002)' : 'linear-gradient(90deg,#0006,#0002)';
    return `<div style="position:absolute;left:${index * step}px;width:${size + 1}px;height:${size}px;transform-origin:0 50%;transform:translateZ(${isOut ? 0 : -size * Math.sin((fold * Math.PI) / 180)}px) rotateY(${isOut ? fold : -fold}deg);background:#fdfcf9;padding:${size * 0.06}px">${photo(name, '70 20 260 260')}<div class="fill" style="background:${shade}"></div></div>`;
  });
  return `<div style="position:relative;width:${names.length * step}px;height:${size}px;transform-style:preserve-3d">${panels.join('')}</div>`;
}
export const standing = (x: number, y: number, inner: string, tilt = -14) =>
  `<div style="position:absolute;left:${x}px;top:${y}px;perspective:1900px;perspective-origin:50% -60%"><div style="transform-style:preserve-3d;transform:rotateX(${tilt}deg)">${inner}</div></div>`;

export const deskCalendar = (width: number, month: string, name: PhotoName) =>
  `<div style="position:relative;width:${width}px;height:${width * 0.62}px"><div style="position:absolute;left:1.5%;right:1.5%;top:90%;bottom:-7%;background:linear-gradient(#2b2926,#4a4641);border-radius:0 0 5px 5px"></div><div style="position:absolute;inset:0;box-shadow:0 0 0 1px #0001"><div class="fill paper" style="display:flex"><div style="width:58%">${photo(name)}</div><div style="position:relative;flex:1">${calendarSheet(name, month, width * 0.026, 0)}</div></div></div>${spiral(width, width * 0.026)}</div>`;

const page = { name: '01', year: '2027', weekDays: ['1', '2', '3', '4', '5', '6', '7'], first: 5, days: 31 };

/** A print with a broad lower edge, and a note on it. */
export const retroPrint = (
  name: PhotoName,
  x: number,
  y: number,
  width: number,
  turn: number,
  note = '',
  view = '60 20 260 260',
): string =>
  `<div class="paper lying" style="position:absolute;left:${x}px;top:${y}px;width:${width}px;height:${width * 1.245}px;transform:rotate(${turn}deg);border-radius:1px"><div style="position:absolute;left:6.9%;right:6.9%;top:5.5%;height:69.3%">${photo(name, view)}</div><div style="position:absolute;left:0;right:0;bottom:7%;text-align:center;font:${width * 0.085}px 'Crimson Text';font-style:italic;color:#4a4038">${note}</div></div>`;

/** The first slide of a sample design as a sheet of paper. */
export function designSheet(
  kind: 'planner' | 'year-sheet' | 'card',
  theme: string,
  size: Size,
  width: number,
  photos: PhotoName[],
  texts: string[] = [],
): string {
  const design = themeDesign(kind, designName(theme, size))!;
  const content = { size, width, photos, texts, month: page };
  return designSlide((design.slides as Tagged[])[0]!, content, design.globalComponents as Tagged[]);
}
export const planner = (width: number, name: PhotoName, theme = 'porto') =>
  designSheet('planner', theme, [200, 450], width, [name]) + spiral(width, width / 24);
export const yearSheet = (width: number, name: PhotoName, theme = 'porto') =>
  designSheet('year-sheet', theme, [500, 700], width, [name]);
