import type { ProductKey } from '../../shop/texts/types';
import { templates } from '../../shop/offer/creations';
import {
  calendarSheet,
  hanging,
  leafShadow,
  onPage,
  openBook,
  pageText,
  room,
  spiral,
  surface,
  vase,
  wood,
} from '../objects';
import { photo } from '../photoFrames';
import { type Scene, scene } from './Scene';

const dots = `radial-gradient(circle,#e9b9a6 0 13px,#0000 14px) 0 0/120px 120px,radial-gradient(circle,#8fb8a8 0 8px,#0000 9px) 60px 60px/120px 120px`;
const wash = (color: string, x: number, y: number, size: number) =>
  `radial-gradient(circle at ${x}% ${y}%,${color},#fff0 ${size}%)`;
const background = (name: string, html: string): Scene => ({ name, width: 1600, height: 800, html });
const backgrounds: Scene[] = [
  background('bg-linen', `${surface('#e4d6bf', '0.7 0.12', 0.12)}${surface('#0000', '0.12 0.7', 0.12)}`),
  background('bg-night', photo('stars', '0 0 400 150')),
  background(
    'bg-leaves',
    surface('#e3ebe0', '0.8 0.8', 0.05) +
      [0, 1, 2, 3].map((index) => leafShadow(-100 + index * 430, index % 2 ? 380 : -60, 620, 30 + index * 70)).join(''),
  ),
  background('bg-dots', `<div class="fill" style="background:${dots},#fdf8f0"></div>`),
  background(
    'bg-watercolour',
    `<div class="fill" style="filter:blur(14px);background:${wash('#f6c9b5', 15, 25, 38)},${wash('#bfdbe3', 78, 20, 42)},${wash('#f5e2b0', 60, 85, 40)},${wash('#dcc9e3', 22, 90, 36)},#fffdfa"></div>`,
  ),
];

const square = { width: 600, height: 450 };
const themeBook = (cover: string, page: string, ink: string) =>
  surface('#ece7df', '0.8 0.8', 0.06) +
  openBook({
    x: 50,
    y: 105,
    width: 500,
    height: 250,
    turn: -4,
    cover,
    pages: `<div class="fill" style="background:${page}"></div>${onPage('lake', 4, 8, 42, 84, '70 0 220 300')}${onPage('peaks', 54, 8, 42, 40)}${onPage('sunset', 54, 52, 20, 30)}${onPage('fields', 76, 52, 20, 30)}${pageText('…', 54, 84, 18, `color:${ink}`)}`,
  });
const crop = (inner: string) =>
  `<div class="fill" style="background:#e8e3da"></div><div class="lying" style="position:absolute;inset:75px 90px;background:#fff;display:grid;place-items:center">${inner}</div>`;
const choices: Scene[] = [
  { name: 'theme-porto', ...square, html: themeBook('#ffffff', '#ffffff', '#33302c') },
  { name: 'theme-sahara', ...square, html: themeBook('#c9a878', '#f6eee2', '#6b4a2e') },
  { name: 'theme-nordlys', ...square, html: themeBook('#16202f', '#1f2b3d', '#f5efe6') },
  { name: 'crop-1', ...square, html: crop(photo('dunes')) },
  { name: 'crop-2', ...square, html: crop(`<div style="position:absolute;inset:20px">${photo('dunes')}</div>`) },
  {
    name: 'crop-3',
    ...square,
    html: crop(`<div style="position:absolute;inset:0 85px">${photo('dunes', '90 0 220 300')}</div>`),
  },
  {
    name: 'skin-paper',
    width: 1000,
    height: 800,
    isCutout: true,
    isPng: true,
    html: '<div style="position:absolute;left:100px;top:50px;width:800px;height:700px;background:#fdfcf9;box-shadow:0 0 0 2px #e5dfd4,0 14px 30px #3a241066"></div>',
  },
];

/** Products with empty places for the person's own photos; the places are listed in shop/offer/creations.ts. */
const emptySlots = (key: ProductKey) =>
  (templates[key]?.slots ?? [])
    .map(
      ({ x, y, width, height }) =>
        `<div style="position:absolute;left:${x * 100}%;top:${y * 100}%;width:${width * 100}%;height:${height * 100}%;background:#e4e0d9"></div>`,
    )
    .join('');
const templateScenes: Scene[] = [
  scene(
    'template-classic',
    wood('#c79a6b'),
    openBook({ x: 125, y: 150, width: 710, height: 410, turn: 0, cover: '#2c4a57', pages: '' }),
    emptySlots('classic'),
  ),
  scene(
    'template-wallCalendar',
    room('#dfe5dc', 640),
    `<div style="position:absolute;left:326px;top:50px;width:317px;height:500px;box-shadow:2px 3px 4px #0003,14px 20px 34px #2a1a0e55">${calendarSheet('lake', '07', 15)}${spiral(317, 12)}</div>`,
    emptySlots('wallCalendar'),
    vase(720, 86, 330, '#7e9a8b'),
  ),
  scene(
    'template-canvas',
    room('#d9dfe6', 590),
    hanging(211, 79, 538, 360, '', 9),
    emptySlots('canvas'),
    vase(60, 132, 260, '#41616e'),
  ),
  scene(
    'template-prints',
    surface('#ecd9a8'),
    ...[0.07, 0.37, 0.67].map(
      (x, index) =>
        `<div class="paper lying" style="position:absolute;left:${x * 960 - 12}px;top:${(index === 1 ? 0.27 : 0.2) * 720 - 12}px;width:${0.26 * 960 + 24}px;height:${0.52 * 720 + 24}px"></div>`,
    ),
    emptySlots('prints'),
  ),
];

/** What the editor's catalogue offers, and the templates over which people's own photos are drawn. */
export const editorPictures: Scene[] = [...backgrounds, ...choices, ...templateScenes];
