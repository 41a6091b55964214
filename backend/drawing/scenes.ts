import { shopTexts } from '../shop/texts/shopTexts';
import { templates } from '../shop/offer/creations';
import type { CategoryKey, ProductKey } from '../shop/texts/types';
import type { Language } from '../shop/regions';
import {
  calendarSheet,
  closedBook,
  contactShadow,
  cup,
  hanging,
  leafShadow,
  onPage,
  openBook,
  pageText,
  phone,
  print,
  room,
  spiral,
  standingBox,
  surface,
  vase,
  wood,
} from './objects';
import { photo } from './photoFrames';
import type { PhotoName } from './photos';

export interface Scene {
  name: string;
  width: number;
  height: number;
  html: string;
  /** Cut-outs keep their ground transparent. */
  isCutout?: boolean;
  isPng?: boolean;
}

const card = { width: 960, height: 720 };
const scene = (name: string, ...html: string[]): Scene => ({ name, ...card, html: html.join('') });
const cutout = (name: string, ...html: string[]): Scene => ({
  name,
  width: 480,
  height: 360,
  html: html.join(''),
  isCutout: true,
});

const title = (text: string, style: string) =>
  `<div style="position:absolute;${style};font-weight:600;line-height:1.15">${text}</div>`;
const classicCover = (size: number) =>
  `${photo('lake')}${title('Lofoten', `left:14%;top:13%;color:#fff;font-size:${size}px;letter-spacing:.04em;text-shadow:0 1px 8px #0006`)}`;
const linenCloth = '#c9b594';
const linenCover = `${surface(linenCloth, '0.7 0.12', 0.16)}${surface('#0000', '0.12 0.7', 0.16)}<div style="position:absolute;left:28%;top:24%;width:44%;height:40%;box-shadow:inset 0 0 0 3px #fff9,0 0 0 1px #7b6a4e,inset 2px 3px 6px #0008">${photo('sunset', '60 100 200 190')}</div>${title('M &amp; J', 'left:0;right:0;top:72%;text-align:center;color:#5d4c33;font-size:26px;letter-spacing:.2em;font-weight:500')}`;
const quickCover = `<div class="fill" style="background:#f3ede2"></div><div style="position:absolute;left:10%;right:10%;top:10%;height:62%">${photo('beach')}</div>${title('Summer', 'left:10%;top:78%;color:#2d6f78;font-size:24px')}`;

const panorama = onPage('dawn', 0, 0, 100, 100, '0 40 400 200');
const tripPages =
  onPage('lake', 0, 0, 50, 100, '70 0 220 300') +
  onPage('peaks', 54, 8, 42, 43) +
  onPage('sunset', 54, 54, 20, 30, '60 90 170 200') +
  onPage('stars', 76, 54, 20, 30, '220 170 160 130') +
  pageText('Lofoten, 12–19.07', 54, 87.5, 15, 'font-weight:500');
const weddingPages =
  onPage('sunset', 6, 10, 38, 80, '60 60 200 240') +
  onPage('fields', 50, 0, 50, 62) +
  onPage('dawn', 56, 68, 18, 22) +
  onPage('peaks', 76, 68, 18, 22);

const strip: PhotoName[] = ['beach', 'sunset', 'dunes', 'lake', 'fields', 'stars', 'dawn'];
/** The panels of an accordion book, folded in and out on a table. */
function accordion(size: number, names: PhotoName[], fold = 38): string {
  const step = size * Math.cos((fold * Math.PI) / 180);
  const panels = names.map((name, index) => {
    const isOut = index % 2 === 0;
    const shade = isOut ? 'linear-gradient(90deg,#fff3,#0000 60%,#0002)' : 'linear-gradient(90deg,#0006,#0002)';
    return `<div style="position:absolute;left:${index * step}px;width:${size + 1}px;height:${size}px;transform-origin:0 50%;transform:translateZ(${isOut ? 0 : -size * Math.sin((fold * Math.PI) / 180)}px) rotateY(${isOut ? fold : -fold}deg);background:#fdfcf9;padding:${size * 0.06}px">${photo(name, '70 20 260 260')}<div class="fill" style="background:${shade}"></div></div>`;
  });
  return `<div style="position:relative;width:${names.length * step}px;height:${size}px;transform-style:preserve-3d">${panels.join('')}</div>`;
}
const standing = (x: number, y: number, inner: string, tilt = -14) =>
  `<div style="position:absolute;left:${x}px;top:${y}px;perspective:1900px;perspective-origin:50% -60%"><div style="transform-style:preserve-3d;transform:rotateX(${tilt}deg)">${inner}</div></div>`;

const deskCalendar = (width: number, month: string, name: PhotoName) =>
  `<div style="position:relative;width:${width}px;height:${width * 0.62}px"><div style="position:absolute;left:1.5%;right:1.5%;top:90%;bottom:-7%;background:linear-gradient(#2b2926,#4a4641);border-radius:0 0 5px 5px"></div><div style="position:absolute;inset:0;box-shadow:0 0 0 1px #0001"><div class="fill paper" style="display:flex"><div style="width:58%">${photo(name)}</div><div style="position:relative;flex:1">${calendarSheet(name, month, width * 0.026, 0)}</div></div></div>${spiral(width, width * 0.026)}</div>`;

const wallSheet = (month: string, name: PhotoName, size: number) => `${calendarSheet(name, month, size)}`;

const products: Scene[] = [
  scene(
    'classic-1',
    wood('#c79a6b'),
    leafShadow(-120, -60, 560, 28),
    openBook({ x: 120, y: 150, width: 720, height: 400, turn: -5, cover: '#2c4a57', pages: tripPages }),
    cup(742, -46, 210),
  ),
  scene(
    'classic-2',
    surface('#dcd3c6'),
    leafShadow(520, 330, 620, 205),
    closedBook({ x: 90, y: 110, width: 400, height: 400, turn: -8, front: classicCover(38), thickness: 14 }),
    openBook({ x: 430, y: 360, width: 620, height: 320, turn: 7, cover: '#2c4a57', pages: panorama }),
  ),
  scene(
    'linen-1',
    surface('#e6ddd0'),
    leafShadow(-90, 330, 600, -38),
    closedBook({ x: 250, y: 120, width: 460, height: 460, turn: 6, front: linenCover, thickness: 16 }),
    print('fields', 660, 40, 250, 17, 1.4),
    cup(24, 24, 180),
  ),
  scene(
    'linen-2',
    surface('#d8cbb9'),
    leafShadow(420, -90, 640, 60),
    openBook({ x: 130, y: 170, width: 700, height: 370, turn: 4, cover: linenCloth, pages: weddingPages }),
  ),
  scene(
    'quick-1',
    surface('#cfe0e2'),
    leafShadow(-130, -80, 560, 20),
    closedBook({ x: 330, y: 130, width: 430, height: 430, turn: 7, front: quickCover, thickness: 5 }),
    phone(100, 130, 205, -9, 'beach', '60 0 200 300'),
  ),
  scene(
    'quick-2',
    wood('#d9b78f'),
    openBook({
      x: 120,
      y: 150,
      width: 740,
      height: 380,
      turn: -3,
      cover: '#f3ede2',
      pages: onPage('beach', 4, 8, 42, 84) + onPage('sunset', 54, 8, 42, 84),
    }),
    leafShadow(560, 420, 560, 200),
  ),
  scene(
    'accordion-1',
    surface('#e5d8e6'),
    `<div class="fill" style="top:52%;background:linear-gradient(#cbb6cd,#dfcfe0)"></div>`,
    contactShadow(28, 468, 900, 30),
    standing(32, 274, accordion(228, strip.slice(0, 5)), 0),
    leafShadow(500, -80, 560, 60),
  ),
  scene(
    'accordion-2',
    wood('#c9a27a'),
    print('stars', 600, 70, 260, 12, 1),
    closedBook({
      x: 120,
      y: 210,
      width: 300,
      height: 300,
      turn: -9,
      front: `<div class="fill" style="background:#7a5a80"></div><div style="position:absolute;inset:16%">${photo('dunes', '100 20 220 220')}</div>`,
      thickness: 16,
    }),
    closedBook({
      x: 510,
      y: 340,
      width: 300,
      height: 300,
      turn: 8,
      front: `<div class="fill" style="background:#2d6f78"></div><div style="position:absolute;inset:16%">${photo('beach', '20 20 220 220')}</div>`,
      thickness: 16,
    }),
    leafShadow(-100, -100, 560, 30),
  ),
  scene(
    'wallCalendar-1',
    room('#dfe5dc', 640),
    `<div style="position:absolute;left:330px;top:52px;width:320px;height:500px;box-shadow:2px 3px 4px #0003,14px 20px 34px #2a1a0e55">${wallSheet('07', 'lake', 15)}${spiral(320, 12)}</div>`,
    vase(720, 86, 330, '#7e9a8b'),
    hanging(90, 130, 150, 190, photo('fields', '100 0 230 300'), 4),
  ),
  scene(
    'wallCalendar-2',
    surface('#d7e0d4'),
    leafShadow(-80, 360, 620, -30),
    ...(['stars', 'sunset', 'fields'] as const).map(
      (name, index) =>
        `<div class="lying" style="position:absolute;left:${90 + index * 265}px;top:${120 + index * 22}px;width:250px;height:392px;transform:rotate(${-6 + index * 6}deg)">${wallSheet(`${index * 4 + 1}`.padStart(2, '0'), name, 12)}${spiral(250, 10)}</div>`,
    ),
  ),
  scene(
    'deskCalendar-1',
    surface('#cfdccb'),
    `<div class="fill" style="top:66%">${wood('#c99c6a', 600)}</div>`,
    contactShadow(180, 560, 640, 50),
    `<div style="position:absolute;left:190px;top:205px">${deskCalendar(590, '05', 'peaks')}</div>`,
    vase(700, 130, 300, '#c8553d'),
  ),
  scene(
    'deskCalendar-2',
    surface('#e9dfd0'),
    leafShadow(480, -70, 580, 45),
    `<div class="lying" style="position:absolute;left:150px;top:210px;transform:rotate(-5deg)">${deskCalendar(620, '09', 'dunes')}</div>`,
    cup(730, 470, 200),
  ),
  scene(
    'prints-1',
    surface('#ecd9a8'),
    leafShadow(-110, 300, 620, -30),
    print('dunes', 80, 90, 360, -12),
    print('stars', 520, 60, 360, 9),
    print('lake', 90, 390, 370, 7),
    print('fields', 560, 400, 340, -9),
    print('sunset', 300, 220, 400, -2),
  ),
  scene(
    'prints-2',
    wood('#c08f5f'),
    phone(690, 150, 190, 10, 'dawn', '90 0 210 300'),
    ...(['peaks', 'beach', 'dawn'] as const).map((name, index) =>
      print(name, 90 + index * 60, 110 + index * 105, 440, -9 + index * 7),
    ),
  ),
  scene(
    'canvas-1',
    room('#d9dfe6', 590),
    hanging(210, 80, 540, 360, photo('dawn'), 9),
    vase(130, 132, 260, '#41616e'),
    `<div style="position:absolute;left:640px;bottom:131px;width:190px">${['#c8553d', '#e8dcc8', '#41616e']
      .map(
        (color, index) =>
          `<div style="height:${22 - index * 2}px;width:${100 - index * 9}%;margin-left:${index * 4}%;background:linear-gradient(#fff4,#0000 40%,#0003),${color};border-radius:2px"></div>`,
      )
      .reverse()
      .join('')}</div>`,
  ),
  scene(
    'canvas-2',
    room('#e4dcd3', 630),
    hanging(90, 90, 350, 460, photo('sunset', '40 0 230 300'), 9),
    hanging(500, 90, 340, 215, photo('beach'), 8),
    hanging(500, 340, 340, 210, photo('dunes'), 8),
  ),
  scene(
    'poster-1',
    room('#dcd7e2', 610),
    hanging(
      310,
      50,
      350,
      480,
      `<div class="fill" style="background:#23211f"></div><div style="position:absolute;inset:9px;background:#fdfcf9;padding:26px 26px 70px">${photo('stars', '160 20 200 270')}</div>`,
      2,
    ),
    vase(690, 112, 300, '#b98a58'),
    vase(170, 112, 210, '#6d6a80'),
  ),
  scene(
    'poster-2',
    surface('#e2dccf'),
    leafShadow(420, 340, 640, 200),
    print('peaks', 110, 70, 420, -5, 0.72, '100 0 216 300'),
    print('dunes', 500, 130, 380, 8, 0.72, '120 0 216 300'),
  ),
];

const cutouts: Scene[] = [
  cutout(
    'classic-cutout',
    contactShadow(90, 312, 320),
    standingBox({
      width: 262,
      height: 262,
      depth: 26,
      turn: 24,
      side: 'linear-gradient(90deg,#1d323c,#36596a)',
      front: classicCover(24),
    }),
  ),
  cutout(
    'linen-cutout',
    contactShadow(90, 312, 320),
    standingBox({
      width: 262,
      height: 262,
      depth: 32,
      turn: 24,
      side: 'linear-gradient(90deg,#7d6d52,#a8977a)',
      front: linenCover,
    }),
  ),
  cutout(
    'quick-cutout',
    contactShadow(90, 312, 320),
    standingBox({ width: 262, height: 262, depth: 9, turn: 24, side: '#c9c0b0', front: quickCover }),
  ),
  cutout('accordion-cutout', contactShadow(30, 246, 420), standing(40, 110, accordion(150, strip.slice(0, 3)), 0)),
  cutout(
    'wallCalendar-cutout',
    `<div style="position:absolute;left:130px;top:22px;width:212px;height:318px;box-shadow:0 1px 3px #0004,8px 10px 16px #2a1a0e40">${wallSheet('07', 'lake', 10)}${spiral(212, 9)}</div>`,
  ),
  cutout(
    'deskCalendar-cutout',
    contactShadow(60, 284, 370),
    `<div style="position:absolute;left:62px;top:82px">${deskCalendar(350, '05', 'peaks')}</div>`,
  ),
  cutout(
    'prints-cutout',
    print('lake', 70, 60, 290, -10),
    print('dunes', 130, 90, 290, 5),
    print('sunset', 100, 120, 300, -2),
  ),
  cutout(
    'canvas-cutout',
    contactShadow(70, 300, 350),
    standingBox({
      width: 340,
      height: 230,
      depth: 24,
      turn: 22,
      side: 'linear-gradient(90deg,#3b3440,#6b5d66)',
      front: photo('dawn'),
    }),
  ),
  cutout(
    'poster-cutout',
    `<div class="paper" style="position:absolute;left:135px;top:20px;width:220px;height:312px;padding:16px 16px 44px;box-shadow:0 1px 3px #0004,8px 10px 16px #2a1a0e40">${photo('stars', '160 20 200 270')}</div>`,
  ),
];

const icon = (name: string, drawing: string): Scene => ({
  name,
  width: 96,
  height: 96,
  isCutout: true,
  html: `<svg viewBox="0 0 24 24" width="96" height="96" fill="none" stroke="#3d3a36" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${drawing}</svg>`,
});
const truck =
  '<path d="M8 6.500h7.500V16.500M15.5 9.500h3.500l2.5 3.500v3.500h-1.500M10 16.500h4.5"/><circle cx="7.75" cy="17" r="1.9"/><circle cx="17.75" cy="17" r="1.9"/>';
const small: Scene[] = [
  icon('icon-express', `${truck}<path d="M1.5 8h4M2.5 11h3M1.5 14h3" stroke="#c8553d"/>`),
  icon(
    'icon-standard',
    '<path d="M3.5 8L12 3.500L20.5 8V16.500L12 21L3.5 16.500ZM3.5 8L12 12.500L20.5 8M12 12.500V21M7.7 5.800L16.2 10.300V13"/>',
  ),
  icon(
    'icon-heart',
    '<path d="M12 20C5 15.5 3 12 3 8.800A4.5 4.5 0 0 1 12 7A4.5 4.5 0 0 1 21 8.800C21 12 19 15.5 12 20Z" stroke="#c8553d"/>',
  ),
  icon(
    'icon-percent',
    '<path d="M3.5 12L12 3.500H20.500V12L12 20.500Z"/><circle cx="16.5" cy="7.5" r="1.2"/><path d="M9 13.500l4-1.500M10 11v.01M12 15v.01"/>',
  ),
  {
    name: 'badge-new',
    width: 120,
    height: 120,
    isCutout: true,
    html: `<svg viewBox="0 0 40 40" width="120" height="120"><circle cx="20" cy="20" r="19" fill="#2f7d6b"/><path d="M20 9l3.2 7 7.6.8-5.7 5.1 1.6 7.500L20 25.600l-6.7 3.8 1.6-7.5-5.7-5.1 7.6-.8Z" fill="#fff"/></svg>`,
  },
  scene(
    'detail-parcel',
    surface('#d9cdbb'),
    leafShadow(-100, -70, 560, 30),
    `<div class="lying" style="position:absolute;left:230px;top:150px;width:480px;height:400px;transform:rotate(-6deg);background:#b98a58;border-radius:4px">${surface('#c39766', '0.7 0.02', 0.2)}<div style="position:absolute;left:43%;width:14%;top:0;bottom:0;background:#e9d9b8aa"></div><div class="paper" style="position:absolute;left:8%;top:12%;width:30%;height:24%;box-shadow:0 1px 2px #0003;padding:10px"><div style="height:9px;width:80%;background:#3d3a36;margin-bottom:8px"></div><div style="height:6px;width:60%;background:#b9b1a6;margin-bottom:6px"></div><div style="height:6px;width:70%;background:#b9b1a6"></div></div><svg viewBox="0 0 24 24" style="position:absolute;right:8%;bottom:10%;width:84px" fill="#c8553d"><path d="M12 20C5 15.5 3 12 3 8.800A4.5 4.5 0 0 1 12 7A4.5 4.5 0 0 1 21 8.800C21 12 19 15.5 12 20Z"/></svg></div>`,
  ),
];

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
      openBook({ x: 64, y: 420, width: 430, height: 225, turn: -8, cover: '#2c4a57', pages: panorama }) +
      closedBook({ x: 90, y: 150, width: 250, height: 250, turn: 7, front: classicCover(24), thickness: 12 }),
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
      `<div class="fill" style="top:590px;background:linear-gradient(#b98a58,#a87443)"></div>` +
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
    drawing: contactShadow(20, 346, 380, 26) + standing(26, 206, accordion(156, strip.slice(0, 3)), 0),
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
    drawing: `<div class="fill" style="transform:scaleX(-1)">${photo('sunset', '0 70 400 222')}</div><div class="fill" style="background:linear-gradient(90deg,#2a122299,#2a122200 60%)"></div>${closedBook({ x: 575, y: 120, width: 220, height: 220, turn: 8, front: classicCover(22), thickness: 12 })}`,
  },
  canvas: {
    ink: '#2b3a55',
    drawing: room('#d5dce8', 400) + hanging(440, 62, 330, 220, photo('dawn'), 8) + vase(350, 58, 150, '#41616e'),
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
      contactShadow(400, 352, 400, 36) +
      `<div style="position:absolute;left:420px;top:124px">${deskCalendar(360, '01', 'stars')}</div>`,
  },
};

function banner(key: BannerKey, language: Language): Scene {
  const { ink, drawing } = banners[key];
  const { title: heading, line } = shopTexts[language].banners[key];
  const words = `<div style="position:absolute;left:44px;top:0;bottom:0;width:370px;display:flex;flex-direction:column;justify-content:center;gap:18px;color:${ink}"><div style="font-size:52px;font-weight:700;line-height:1.08;letter-spacing:-.015em">${heading}</div><div style="font-size:27px;font-weight:500;line-height:1.25">${line}</div></div>`;
  return { name: `banner-${key}-${language}`, width: 825, height: 459, html: drawing + words };
}

const languages = Object.keys(shopTexts) as Language[];
const keysOf = <Key extends string>(record: Record<Key, unknown>) => Object.keys(record) as Key[];

/** Pictures that the editor's catalogue offers. */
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

export const scenes: Scene[] = [
  ...templateScenes,
  ...backgrounds,
  ...choices,
  ...products,
  ...cutouts,
  ...small,
  {
    name: 'campaign-summer',
    width: 900,
    height: 614,
    html: `${photo('sunset', '0 14 400 273')}${openBook({ x: 452, y: 372, width: 400, height: 200, turn: -6, cover: '#2c4a57', pages: tripPages })}`,
  },
  ...languages.flatMap((language) => [
    ...keysOf(tiles).map((key) => tile(key, language)),
    ...keysOf(banners).map((key) => banner(key, language)),
  ]),
];
