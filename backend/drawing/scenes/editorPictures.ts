import type { ProductKey } from '../../shop/texts/types';
import { clipartFile, paintedCliparts } from '../../designs/assets';
import type { CropType } from '../../designs/families';
import { templates } from '../../shop/offer/creations';
import { calendarSheet, hanging, leafShadow, openBook, room, spiral, surface, vase, wood } from '../objects';
import { skyView } from '../designSlide';
import { photo } from '../photoFrames';
import { linenCloth, retroPrint } from './samples';
import type { Scene } from './Scene';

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

/** In the shape in which the editor shows them. */
const sample = { width: 570, height: 336 };
const ground = '<div class="fill" style="background:#e8e3da"></div>';
const crop = (inner: string) =>
  `${ground}<div class="lying" style="position:absolute;left:105px;top:48px;width:360px;height:240px;background:#fff">${inner}</div>`;
const crops: Record<CropType, string> = {
  photo_fill_to_print: crop(photo('dunes')),
  photo_fill_with_frame: crop(`<div style="position:absolute;inset:14px">${photo('dunes')}</div>`),
  photo_fit_to_print: crop(`<div style="position:absolute;inset:0 90px">${photo('dunes', '100 0 225 300')}</div>`),
  polaroid: ground + retroPrint('dunes', 186, 38, 200, 0, '', '80 20 260 260'),
};
const paper = (color: string, grain: string, strength: number) =>
  surface('#d8d0c3', '0.8 0.8', 0.06) +
  `<div class="lying" style="position:absolute;left:150px;top:70px;width:600px;height:500px;transform:rotate(-3deg);overflow:hidden">${surface(color, grain, strength)}</div>`;
const papers = {
  smooth: paper('#fdfcf9', '0.9 0.9', 0.03),
  recycled: paper('#e5dac6', '0.35 0.35', 0.3),
  cotton: paper('#f8f4ea', '0.22 0.28', 0.15),
};

/** The tiles show these in one colour. */
const icon = (name: string, drawing: string): Scene => ({
  name: `icon-${name}`,
  width: 96,
  height: 96,
  isCutout: true,
  html: `<svg viewBox="0 0 24 24" width="96" height="96" fill="none" stroke="#3d3a36" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${drawing}</svg>`,
});
const icons = [
  icon('landscape', '<rect x="2.5" y="6" width="19" height="12" rx="1"/>'),
  icon('portrait', '<rect x="6" y="2.5" width="12" height="19" rx="1"/>'),
  icon('square', '<rect x="4" y="4" width="16" height="16" rx="1"/>'),
  icon('natural', '<path d="M3 7L7 4H21V17L17 20H3ZM3 7H17M17 7L21 4M17 7V20M3 17L8 12L12 16L15 13L17 15L21 11"/>'),
  icon('mirror', '<path d="M3 7L7 4H21V17L17 20H3ZM3 7H17M17 7L21 4M17 7V20M12 11L15.5 14L12 17M21 9L19 12L21 14"/>'),
  icon('solidColor', '<path d="M3 7L7 4H21V17L17 20H3ZM3 7H17M17 7L21 4M17 7V20"/>'),
  icon(
    'porto',
    '<circle cx="12" cy="12" r="4.5"/><path d="M12 3V5M12 19V21M3 12H5M19 12H21M5.6 5.6L7 7M17 17L18.4 18.4M18.4 5.6L17 7M7 17L5.6 18.4"/>',
  ),
  icon('sahara', '<path d="M4 20C3.5 10 9 4 20 4C20 15 14 20.5 4 20ZM4 20L13 11"/>'),
  icon('nordlys', '<path d="M12 3L14.7 9L21 9.700L16.3 14L17.6 20.500L12 17.200L6.4 20.500L7.7 14L3 9.700L9.3 9Z"/>'),
];

const choices: Scene[] = [
  ...Object.entries(crops).map(([name, html]): Scene => ({ name: `crop-${name}`, ...sample, html })),
  ...Object.entries(papers).map(([name, html]): Scene => ({ name: `paper-${name}`, width: 900, height: 640, html })),
  ...icons,
  { name: 'photo-sky', width: 900, height: 600, html: photo('stars', skyView) },
  ...paintedCliparts.map((name): Scene => ({
    name,
    width: 300,
    height: 300,
    isCutout: true,
    html: clipartFile(name)!,
  })),
  {
    name: 'skin-paper',
    width: 1000,
    height: 500,
    isCutout: true,
    html: '<div style="position:absolute;left:100px;top:50px;width:800px;height:400px;background:#fdfcf9;box-shadow:0 0 0 4px #e5dfd4,0 12px 24px #3a241066"></div>',
  },
  {
    name: 'skin-cloth-cover',
    width: 1624,
    height: 800,
    isCutout: true,
    html: `<div class="fill" style="clip-path:path(evenodd,'M0 0H1624V800H0ZM1042 192H1392V512H1042Z')">${surface(linenCloth, '0.012 0.6', 0.3)}${surface('#0000', '0.6 0.012', 0.28)}<div style="position:absolute;left:800px;width:24px;top:0;bottom:0;background:linear-gradient(90deg,#0003,#fff3 30%,#fff3 70%,#0003)"></div></div>
<div style="position:absolute;left:1042px;top:192px;width:350px;height:320px;box-shadow:0 0 0 2px #7b6a4e,inset 3px 4px 9px #0008"></div>`,
  },
  {
    name: 'logo',
    width: 240,
    height: 240,
    isCutout: true,
    html: '<svg viewBox="0 0 24 24" width="240" height="240" fill="none" stroke="#8a857d" stroke-width="1.5" stroke-linejoin="round"><circle cx="12" cy="12" r="10"/><path d="M14.3 8L20 17.9M9.7 8H21.2M7.4 12L13.1 2M9.7 16L4 6M14.3 16H2.8M16.6 12L10.9 22"/></svg>',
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

/** Square, as the app draws them. */
const template = (key: ProductKey, ...html: string[]): Scene => ({
  name: `template-${key}`,
  width: 720,
  height: 720,
  html: [...html, emptySlots(key)].join(''),
});

const templateScenes: Scene[] = [
  template(
    'classic',
    wood('#c79a6b'),
    openBook({ x: 36, y: 171, width: 648, height: 378, turn: 0, cover: '#2c4a57', pages: '' }),
  ),
  template(
    'wallCalendar',
    room('#dfe5dc', 640),
    `<div style="position:absolute;left:108px;top:54px;width:360px;height:540px;box-shadow:2px 3px 4px #0003,14px 20px 34px #2a1a0e55">${calendarSheet('lake', '07', 16, 60)}${spiral(360, 13)}</div>`,
    vase(520, 86, 300, '#7e9a8b'),
  ),
  template('canvas', room('#d9dfe6', 590), hanging(198, 72, 468, 351, '', 9), vase(20, 132, 250, '#41616e')),
  template(
    'prints',
    surface('#ecd9a8'),
    ...(templates.prints?.slots ?? []).map(
      ({ x, y, width, height }) =>
        `<div class="paper lying" style="position:absolute;left:${x * 720 - 9}px;top:${y * 720 - 9}px;width:${width * 720 + 18}px;height:${height * 720 + 18}px"></div>`,
    ),
  ),
];

/** What the editor's catalogue offers, and the templates over which people's own photos are drawn. */
export const editorPictures: Scene[] = [...backgrounds, ...choices, ...templateScenes];
