import { cutout, type Scene, scene } from './Scene';
import { photo } from '../photoFrames';
import {
  accordion,
  classicCover,
  deskCalendar,
  linenCloth,
  linenCover,
  panorama,
  quickCover,
  standing,
  strip,
  tripPages,
  weddingPages,
} from './samples';
import {
  calendarSheet,
  closedBook,
  contactShadow,
  cup,
  hanging,
  leafShadow,
  onPage,
  openBook,
  phone,
  print,
  room,
  spiral,
  standingBox,
  surface,
  vase,
  wood,
} from '../objects';
/** Two pictures for each product's card and tile. */
export const productPictures: Scene[] = [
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
    `<div style="position:absolute;left:330px;top:52px;width:320px;height:500px;box-shadow:2px 3px 4px #0003,14px 20px 34px #2a1a0e55">${calendarSheet('lake', '07', 15)}${spiral(320, 12)}</div>`,
    vase(720, 86, 330, '#7e9a8b'),
    hanging(90, 130, 150, 190, photo('fields', '100 0 230 300'), 4),
  ),
  scene(
    'wallCalendar-2',
    surface('#d7e0d4'),
    leafShadow(-80, 360, 620, -30),
    ...(['stars', 'sunset', 'fields'] as const).map(
      (name, index) =>
        `<div class="lying" style="position:absolute;left:${90 + index * 265}px;top:${120 + index * 22}px;width:250px;height:392px;transform:rotate(${-6 + index * 6}deg)">${calendarSheet(name, `${index * 4 + 1}`.padStart(2, '0'), 12)}${spiral(250, 10)}</div>`,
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

/** Each product alone, for the list of its formats. */
export const cutouts: Scene[] = [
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
    `<div style="position:absolute;left:130px;top:22px;width:212px;height:318px;box-shadow:0 1px 3px #0004,8px 10px 16px #2a1a0e40">${calendarSheet('lake', '07', 10)}${spiral(212, 9)}</div>`,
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
