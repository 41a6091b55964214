import type { Language } from '../../shop/regions';
import { shopTexts } from '../../shop/texts/shopTexts';
import type { CategoryKey } from '../../shop/texts/types';
import {
  closedBook,
  contactShadow,
  hanging,
  leafShadow,
  onPage,
  openBook,
  phone,
  print,
  room,
  surface,
  vase,
  wood,
} from '../objects';
import { mug } from '../mug';
import { photo } from '../photoFrames';
import { type Scene, title } from './Scene';
import { accordion, classicCover, deskCalendar, quickCover, retroPrint, standing, strip, tripPages } from './samples';

type Tile = { background: string; ink: string; width: number; height: number; drawing: string };
const tileWidth = 420;
/** The products on the tiles of the home screen; the name stands above them. */
const tiles: Record<CategoryKey, Tile> = {
  photobook: {
    background: '#F2D3C2',
    ink: '#5b2f20',
    width: tileWidth,
    height: 700,
    drawing:
      openBook({
        x: 64,
        y: 420,
        width: 430,
        height: 225,
        turn: -8,
        cover: '#7c4a35',
        pages: onPage('dunes', 0, 0, 100, 100, '0 60 400 200'),
      }) + closedBook({ x: 90, y: 150, width: 250, height: 250, turn: 7, front: classicCover(24), thickness: 12 }),
  },
  calendar: {
    background: '#CFE0D4',
    ink: '#24483a',
    width: tileWidth,
    height: 420,
    drawing:
      contactShadow(40, 362, 350, 30) +
      `<div style="position:absolute;left:46px;top:158px">${deskCalendar(330, '05', 'peaks')}</div>`,
  },
  canvas: {
    background: '#D5DCE8',
    ink: '#2b3a55',
    width: tileWidth,
    height: 700,
    drawing:
      `<div class="fill" style="top:590px;overflow:hidden">${wood('linear-gradient(#c99c6a,#b98a58)', 900)}</div>` +
      hanging(56, 150, 300, 330, photo('dawn', '80 0 273 300'), 7) +
      vase(240, 96, 210, '#41616e'),
  },
  prints: {
    background: '#F4E3B5',
    ink: '#5c4312',
    width: tileWidth,
    height: 420,
    drawing: print('dunes', 26, 150, 240, -12) + print('lake', 170, 166, 240, 10) + print('sunset', 88, 206, 262, -3),
  },
  accordion: {
    background: '#E3D5EA',
    ink: '#48305a',
    width: tileWidth,
    height: 522,
    drawing: contactShadow(30, 384, 460, 30) + standing(30, 186, accordion(206, strip.slice(0, 4)), 0),
  },
  tabBook: {
    background: '#CBE3EA',
    ink: '#1f4a55',
    width: tileWidth,
    height: 522,
    drawing:
      phone(40, 190, 112, -9, 'beach', '60 0 200 300') +
      closedBook({ x: 146, y: 190, width: 250, height: 250, turn: 6, front: quickCover, thickness: 5 }),
  },
  cards: {
    background: '#F0D5DA',
    ink: '#6a2f3c',
    width: tileWidth,
    height: 420,
    drawing:
      retroPrint('beach', 36, 150, 168, -9) +
      retroPrint('lake', 226, 158, 168, 8) +
      retroPrint('sunset', 126, 176, 178, -1),
  },
  gifts: {
    background: '#DCE3C4',
    ink: '#46512a',
    width: tileWidth,
    height: 420,
    drawing: mug(102, 140, 240, 'sunset'),
  },
};

function tile(key: CategoryKey, language: Language): Scene {
  const { background, ink, width, height, drawing } = tiles[key];
  const { name } = shopTexts[language].categories[key];
  const heading = title(
    name,
    `left:28px;right:20px;top:26px;color:${ink};font-size:${name.length > 13 ? 40 : 46}px;letter-spacing:-.01em`,
  );
  return {
    name: `tile-${key}-${language}`,
    width,
    height,
    html: surface(background, '0.8 0.8', 0.06) + drawing + heading,
  };
}

type BannerKey = 'summer' | 'calendar' | 'prints' | 'canvas';
const banners: Record<BannerKey, { ink: string; drawing: string }> = {
  summer: {
    ink: '#fff',
    drawing: `<div class="fill">${photo('sunset', '0 61 400 222')}</div><div class="fill" style="background:linear-gradient(90deg,#2a122299,#2a122200 60%)"></div>${closedBook({ x: 575, y: 120, width: 220, height: 220, turn: 8, front: classicCover(22), thickness: 12 })}`,
  },
  canvas: {
    ink: '#2b3a55',
    drawing: room('#d5dce8', 400) + hanging(440, 62, 330, 220, photo('dawn'), 8) + vase(704, 58, 170, '#41616e'),
  },
  prints: {
    ink: '#5c4312',
    drawing:
      surface('#f0d998') +
      print('dunes', 430, 40, 260, -10) +
      print('stars', 590, 110, 250, 11) +
      print('lake', 450, 230, 280, 4),
  },
  calendar: {
    ink: '#24483a',
    drawing:
      surface('#cfe0d4') +
      leafShadow(300, -120, 520, 60) +
      contactShadow(430, 352, 380, 36) +
      `<div style="position:absolute;left:450px;top:136px">${deskCalendar(340, '01', 'stars')}</div>`,
  },
};

function banner(key: BannerKey, language: Language): Scene {
  const { ink, drawing } = banners[key];
  const { title: heading, line } = shopTexts[language].banners[key];
  const words = `<div style="position:absolute;left:44px;top:0;bottom:0;width:360px;display:flex;flex-direction:column;justify-content:center;gap:18px;color:${ink}"><div style="font-size:52px;font-weight:700;line-height:1.08;letter-spacing:-.015em">${heading}</div><div style="font-size:27px;font-weight:500;line-height:1.25">${line}</div></div>`;
  return { name: `banner-${key}-${language}`, width: 825, height: 459, html: drawing + words };
}

const languages = Object.keys(shopTexts) as Language[];
const keysOf = <Key extends string>(record: Record<Key, unknown>) => Object.keys(record) as Key[];

const campaign: Scene = {
  name: 'campaign-summer',
  width: 900,
  height: 614,
  html: `${photo('sunset', '0 14 400 273')}${openBook({ x: 452, y: 372, width: 400, height: 200, turn: -6, cover: '#2c4a57', pages: tripPages })}`,
};

/** What the home screen and its campaign show, with texts in every language. */
export const shopFront: Scene[] = [
  campaign,
  ...languages.flatMap((language) => [
    ...keysOf(tiles).map((key) => tile(key, language)),
    ...keysOf(banners).map((key) => banner(key, language)),
  ]),
];
