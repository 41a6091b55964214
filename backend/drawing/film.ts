/*
 * Films a book whose pages turn, into backend/pictures/book.mp4: tsx backend/drawing/film.ts
 * Needs Chromium, ffmpeg, and the photos that draw.ts leaves in .local/drawing.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from 'playwright-core';
import { css, onPage, pageText, wood } from './objects';

const work = join(__dirname, '..', '..', '.local', 'drawing');
const frames = join(work, 'frames');
const framesPerSecond = 24;
const seconds = 6.5;
/** The app fills a frame of 4:3 with the film's middle, 42% of its width and 56% of its height. */
const size = { width: 1920, height: 1080 };

const pages = [
  onPage('lake', 0, 0, 100, 100, '70 0 220 300'),
  onPage('peaks', 8, 8, 84, 44) +
    onPage('sunset', 8, 56, 40, 28) +
    onPage('stars', 52, 56, 40, 28) +
    pageText('Lofoten, 12–19.07', 8, 88, 15),
  onPage('dunes', 8, 14, 84, 58) + pageText('06:40', 8, 76, 15),
  onPage('fields', 0, 0, 100, 100, '90 0 220 300'),
  onPage('dawn', 8, 8, 84, 84, '90 20 220 260'),
  onPage('beach', 8, 8, 84, 40) + onPage('sunset', 8, 52, 84, 40, '20 130 330 165'),
];
const page = (index: number, side: 'left' | 'right', style = '') =>
  `<div class="paper face" style="${style}">${pages[index]}<div class="fill" style="background:linear-gradient(to ${side},#2a180a66,#2a180a1f 5%,#0000 16%,#ffffff38 24%,#0000 45%)"></div></div>`;
const leaf = (number: number, front: number, back: number) =>
  `<div class="leaf" id="leaf${number}">${page(front, 'right')}${page(back, 'left', 'transform:rotateY(180deg)')}</div>`;

const html = `<!doctype html><meta charset="utf-8"><style>${css}
#view { position:absolute; inset:0; perspective:1500px; display:grid; place-items:center }
#view { zoom:1.14 }
#book { position:relative; width:600px; height:320px; transform-style:preserve-3d }
.face { position:absolute; inset:0; overflow:hidden; backface-visibility:hidden }
.leaf { position:absolute; left:50%; top:0; width:50%; height:100%; transform-origin:0 50%; transform-style:preserve-3d }
</style><div class="scene">${wood('#c79a6b')}<div id="view"><div id="book">
<div class="lying" style="position:absolute;inset:-7px -11px;background:#2c4a57;border-radius:5px;transform:translateZ(-3px)"></div>
<div style="position:absolute;inset:0 50% 0 0">${page(0, 'left')}</div><div style="position:absolute;inset:0 0 0 50%">${page(5, 'right')}</div>
${leaf(2, 3, 4)}${leaf(1, 1, 2)}</div></div></div>
<script>
  const ease = (t) => { const u = Math.min(1, Math.max(0, t)); return u * u * (3 - 2 * u); };
  function show(time) {
    const turns = [ease((time - 0.8) / 1.5), ease((time - 3.2) / 1.5)];
    book.style.transform = 'rotateX(24deg) rotateZ(' + (-3 + time * 0.6) + 'deg) scale(' + (1 + time * 0.008) + ')';
    // The leaf that turned last lies on top.
    leaf1.style.transform = 'translateZ(' + (2 - turns[0]) + 'px) rotateY(' + -180 * turns[0] + 'deg)';
    leaf2.style.transform = 'translateZ(' + (1 + turns[1]) + 'px) rotateY(' + -180 * turns[1] + 'deg)';
  }
</script>`;

async function main() {
  rmSync(frames, { recursive: true, force: true });
  mkdirSync(frames, { recursive: true });
  const file = join(work, 'film.html');
  writeFileSync(file, html);
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--no-sandbox', '--disable-gpu', '--run-all-compositor-stages-before-draw'],
  });
  const view = await browser.newPage({ viewport: size });
  await view.goto(pathToFileURL(file).href);
  for (let index = 0; index < seconds * framesPerSecond; index += 1) {
    await view.evaluate(`show(${index / framesPerSecond})`);
    await view.screenshot({ path: join(frames, `${String(index).padStart(3, '0')}.jpg`), quality: 95, type: 'jpeg' });
  }
  await browser.close();
  const coding = [
    '-c:v',
    'libx264',
    '-crf',
    '27',
    '-preset',
    'veryslow',
    '-pix_fmt',
    'yuv420p',
    '-movflags',
    '+faststart',
  ];
  const input = ['-framerate', String(framesPerSecond), '-i', join(frames, '%03d.jpg')];
  const { status } = spawnSync(
    'ffmpeg',
    ['-y', '-loglevel', 'error', ...input, ...coding, join(__dirname, '..', 'pictures', 'book.mp4')],
    { stdio: 'inherit' },
  );
  process.exitCode = status ?? 1;
}

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
