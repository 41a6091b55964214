import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { photo } from './photoFrames';
import type { PhotoName } from './photos';

/*
 * The products and what lies around them, as HTML. Sizes are pixels of the finished picture.
 * Light always comes from the upper left.
 */
const at = (x: number, y: number, turn = 0) => `position:absolute;left:${x}px;top:${y}px;transform:rotate(${turn}deg);`;

const fonts = join(__dirname, '..', '..', 'assets', 'fonts');
const face = (file: string, weight: number) =>
  `@font-face { font-family: Poppins; font-weight: ${weight}; src: url("${pathToFileURL(join(fonts, file)).href}") }`;

export const css = `
${face('Poppins-Regular.ttf', 400)}
${face('Poppins-SemiBold.ttf', 600)}
${face('Poppins-Bold.ttf', 700)}
* { box-sizing: border-box; margin: 0; }
body { overflow: hidden; font-family: Poppins, sans-serif; }
.scene { position: relative; overflow: hidden; width: 100vw; height: 100vh; }
.photo { display: block; width: 100%; height: 100%; }
.fill { position: absolute; inset: 0; }
.lying { box-shadow: 0 1px 2px #0006, 6px 10px 14px #3a24104d, 22px 34px 60px #3a241052; }
.paper { background: #fdfcf9; }
.texture { position: absolute; inset: 0; width: 100%; height: 100%; mix-blend-mode: multiply; }
`;

/** A lit surface: plaster, paper or cloth, grained by noise. */
export function surface(color: string, grain = '0.8 0.8', strength = 0.13): string {
  return `<div class="fill" style="background:radial-gradient(120% 120% at 18% 8%, #fff8, transparent 60%), ${color}"></div>
<svg class="texture" style="opacity:${strength}"><filter id="n${grain.length}${strength * 100}"><feTurbulence type="fractalNoise" baseFrequency="${grain}" numOctaves="4" seed="4"/><feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  1.6 0 0 0 -.35"/></filter><rect width="100%" height="100%" filter="url(#n${grain.length}${strength * 100})"/></svg>`;
}

/** Boards of a wooden table. */
export function wood(color: string, board = 150): string {
  return `<div class="fill" style="background:${color}"></div>
<svg class="texture" style="opacity:.5"><filter id="w"><feTurbulence type="fractalNoise" baseFrequency=".004 .11" numOctaves="5" seed="8"/><feColorMatrix values="0 0 0 0 .25  0 0 0 0 .13  0 0 0 0 .04  1.9 0 0 0 -.72"/></filter><rect width="100%" height="100%" filter="url(#w)"/></svg>
<div class="fill" style="background:repeating-linear-gradient(0deg,#0000 0 ${board - 3}px,#3b21103d ${board - 2}px,#3b211066 ${board - 1}px,#fff3 ${board}px)"></div>
<div class="fill" style="background:radial-gradient(120% 120% at 12% 0%,#fff6,#fff0 55%,#2a140826)"></div>`;
}

/** The shadow of a palm leaf that stands outside the picture, between it and the window. */
export function leafShadow(x: number, y: number, size: number, turn: number): string {
  const leaves = Array.from({ length: 17 }, (_, index) => {
    const along = 12 + index * 5.4;
    const length = 38 * Math.sin(Math.PI * (0.12 + (0.86 * index) / 17));
    const blade = (side: number) =>
      `<ellipse cx="${length / 2}" cy="0" rx="${length / 2}" ry="2.1" transform="translate(${along} 50) rotate(${side * (62 - index * 1.6)})"/>`;
    return blade(1) + blade(-1);
  });
  return `<svg viewBox="0 0 130 100" style="${at(x, y, turn)}width:${size}px;overflow:visible;filter:blur(${size / 95}px);opacity:.2;mix-blend-mode:multiply"><g fill="#2a1c10"><path d="M0 49.4L108 50L0 50.6Z"/>${leaves.join('')}</g></svg>`;
}

export function cup(x: number, y: number, size: number): string {
  const ring = (inset: number, background: string, more = '') =>
    `<div style="position:absolute;inset:${inset}%;border-radius:50%;background:${background};${more}"></div>`;
  return `<div style="${at(x, y, -35)}width:${size}px;height:${size}px">
${ring(0, 'radial-gradient(circle at 35% 65%,#fff 0 30%,#ece7df 62%,#fbf9f5 66%,#e4ded4)', 'box-shadow:0 1px 2px #0005,-10px 14px 26px #3a241066')}
<div style="position:absolute;left:74%;top:43%;width:19%;height:14%;border-radius:6px;background:linear-gradient(#fff,#d9d2c6);box-shadow:-2px 5px 6px #3a241055"></div>
${ring(21, 'linear-gradient(135deg,#d8d1c5,#fff)', 'box-shadow:-5px 8px 14px #3a241070')}
${ring(24.5, 'radial-gradient(circle at 60% 38%,#c08a58 0 18%,#9a6238 40%,#5d3218 72%,#3d1f0e)', 'box-shadow:inset 4px -5px 8px #1c0d05aa')}
<svg viewBox="0 0 100 100" class="fill" style="width:100%;height:100%"><path d="M50 64C33 55 38 41 46 42Q50 43 50 47Q50 43 54 42C62 41 67 55 50 64Z" fill="#f0d9b8" opacity=".9"/><path d="M50 60C41 54 43 47 47 47.500Q50 49 50 52Q50 49 53 47.500C57 47 59 54 50 60Z" fill="#b57b48" opacity=".75"/></svg></div>`;
}

export function print(
  name: PhotoName,
  x: number,
  y: number,
  width: number,
  turn: number,
  ratio = 1.5,
  view?: string,
): string {
  const border = Math.round(width * 0.035);
  return `<div class="paper lying" style="${at(x, y, turn)}width:${width}px;height:${width / ratio}px;padding:${border}px;border-radius:1px">${photo(name, view)}</div>`;
}

/** Shade of the fold of an open book, and the light on its bent pages. */
const fold = `<div class="fill" style="background:linear-gradient(90deg,#0000 30%,#2a180a0d 42%,#2a180a40 48.6%,#1c0f058c 50%,#2a180a2e 51%,#0000 56%);mix-blend-mode:multiply"></div>
<div class="fill" style="background:linear-gradient(90deg,#fff0 4%,#ffffff2e 30%,#fff0 44%,#fff0 51%,#ffffff47 56%,#fff0 74%)"></div>`;

interface OpenBook {
  x: number;
  y: number;
  width: number;
  height: number;
  turn: number;
  cover: string;
  /** HTML that covers both pages. */
  pages: string;
}

export function openBook({ x, y, width, height, turn, cover, pages }: OpenBook): string {
  const stack = 'repeating-linear-gradient(90deg,#fffdf8 0 1px,#d8d0c2 1px 2px)';
  return `<div style="${at(x, y, turn)}width:${width}px;height:${height}px">
<div class="lying" style="position:absolute;inset:-7px -12px;border-radius:5px;background:${cover}"></div>
<div style="position:absolute;inset:0 -6px;background:${stack};border-radius:2px"></div>
<div class="fill paper" style="overflow:hidden">${pages}${fold}</div></div>`;
}

/** A photo on a page of an open book; all values are percent of both pages. */
export const onPage = (name: PhotoName, x: number, y: number, width: number, height: number, view?: string) =>
  `<div style="position:absolute;left:${x}%;top:${y}%;width:${width}%;height:${height}%">${photo(name, view)}</div>`;

export const pageText = (text: string, x: number, y: number, size: number, style = '') =>
  `<div style="position:absolute;left:${x}%;top:${y}%;font-size:${size}px;color:#4a4038;line-height:1.5;${style}">${text}</div>`;

interface ClosedBook {
  x: number;
  y: number;
  width: number;
  height: number;
  turn: number;
  front: string;
  thickness?: number;
}

/** A book that lies on its back, seen from above: thickness shows only as an edge. */
export function closedBook({ x, y, width, height, turn, front, thickness = 10 }: ClosedBook): string {
  const edges = Array.from(
    { length: thickness },
    (_, i) =>
      `${i * 0.5 + 0.5}px ${i * 0.8 + 0.8}px 0 ${i > thickness - 3 ? '#8d7f70' : i < 2 ? '#cfc4b4' : i % 2 ? '#f4efe6' : '#dcd3c5'}`,
  );
  return `<div style="${at(x, y, turn)}width:${width}px;height:${height}px;border-radius:3px;box-shadow:${edges.join(',')},10px 16px 20px #3a241066,26px 40px 60px #3a241055">
<div class="fill" style="border-radius:3px;overflow:hidden">${front}
<div class="fill" style="background:linear-gradient(90deg,#0003 0,#fff3 1.2%,#fff0 3%,#0000 5.2%,#0004 6%,#fff4 7%,#fff0 9%),linear-gradient(125deg,#fff3,#fff0 40%)"></div></div></div>`;
}

interface Box {
  width: number;
  height: number;
  depth: number;
  front: string;
  side: string;
  /** Degrees around the upright axis; positive shows the left side. */
  turn: number;
}

/** A standing box in perspective, for cut-outs. */
export function standingBox({ width, height, depth, front, side, turn }: Box): string {
  const sideTransform =
    turn > 0
      ? `left:0;transform-origin:0 0;transform:rotateY(90deg)`
      : `right:0;transform-origin:100% 0;transform:rotateY(-90deg)`;
  return `<div style="position:absolute;inset:0;perspective:1500px;display:grid;place-items:center">
<div style="position:relative;width:${width}px;height:${height}px;transform-style:preserve-3d;transform:rotateX(-3deg) rotateY(${turn}deg)">
<div style="position:absolute;top:0;height:100%;width:${depth}px;${sideTransform};background:${side}"></div>
<div style="position:absolute;inset:0;overflow:hidden;border-radius:2px">${front}</div></div></div>`;
}

/** The soft shadow under something that stands. */
export const contactShadow = (left: number, top: number, width: number, height = 26) =>
  `<div style="position:absolute;left:${left}px;top:${top}px;width:${width}px;height:${height}px;border-radius:50%;background:#2a1a0e;opacity:.33;filter:blur(${height / 2.6}px)"></div>`;

const month = (days: number, first: number) =>
  Array.from({ length: 42 }, (_, index) => {
    const day = index - first + 1;
    const color = index % 7 === 6 ? '#c8553d' : '#3d3a36';
    return `<span style="color:${color}">${day > 0 && day <= days ? day : ''}</span>`;
  }).join('');

/** A calendar sheet: photo above, month below. `names` are the month and the seven weekdays. */
export function calendarSheet(name: PhotoName, title: string, size: number, photoShare = 58): string {
  return `<div class="fill paper" style="display:flex;flex-direction:column"><div style="height:${photoShare}%">${photo(name)}</div>
<div style="flex:1;padding:${size * 0.9}px ${size * 1.6}px;display:flex;flex-direction:column;gap:${size * 0.5}px"><div style="font-size:${size * 1.55}px;font-weight:600;color:#3d3a36;letter-spacing:.02em">${title}</div>
<div style="flex:1;display:grid;grid-template-columns:repeat(7,1fr);align-items:center;justify-items:center;font-size:${size * 0.82}px;font-weight:500">${month(31, 3)}</div></div></div>`;
}

/** A wire spiral along the upper edge of a sheet. */
export const spiral = (width: number, size = 12) =>
  `<div style="position:absolute;left:3%;width:94%;top:${-size * 0.7}px;height:${size * 1.5}px;background:repeating-linear-gradient(90deg,#0000 0 ${size * 0.55}px,#4b4b4d ${size * 0.55}px ${size * 0.65}px,#c9c9cb ${size * 0.75}px,#5d5d60 ${size * 0.95}px ${size * 1.05}px,#0000 ${size * 1.05}px ${Math.max(size * 1.5, width / 60)}px);border-radius:${size}px"></div>`;

/** Dry grass in a round vase; `height` from the foot of the vase to the tips. */
export function vase(x: number, bottom: number, height: number, color: string): string {
  const stalks = Array.from({ length: 11 }, (_, index) => {
    const lean = (index - 5) * 6.6;
    const top = 8 + Math.abs(index - 5) * 4.4 + (index % 3) * 5;
    return `<path d="M50 112Q${50 + lean * 0.4} 70 ${50 + lean} ${top}" stroke="#a98d62" stroke-width=".8" fill="none"/><ellipse cx="${50 + lean * 1.02}" cy="${top + 4}" rx="2.5" ry="11" transform="rotate(${lean * 0.75} ${50 + lean} ${top})" fill="${index % 2 ? '#d9bf8f' : '#c7a772'}"/>`;
  });
  return `<svg viewBox="0 0 100 160" style="position:absolute;left:${x}px;bottom:${bottom}px;height:${height}px;overflow:visible"><defs><linearGradient id="v${x}"><stop stop-color="#fff" stop-opacity=".55"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".32"/></linearGradient></defs>
<ellipse cx="58" cy="158" rx="34" ry="4" fill="#2a1a0e" opacity=".35" filter="blur(2px)"/>${stalks.join('')}
<path id="p${x}" d="M43 106Q44 114 36 120Q24 130 27 146Q29 158 40 159H60Q71 158 73 146Q76 130 64 120Q56 114 57 106Z" fill="${color}"/><path d="M43 106Q44 114 36 120Q24 130 27 146Q29 158 40 159H60Q71 158 73 146Q76 130 64 120Q56 114 57 106Z" fill="url(#v${x})"/></svg>`;
}

/** A wall with soft light from a window, and a low cupboard in front of it. */
export function room(wall: string, cupboardTop: number): string {
  return `${surface(wall, '0.6 0.6', 0.07)}
<div class="fill" style="filter:blur(9px);opacity:.5;transform:skewX(-18deg)"><div style="position:absolute;left:6%;top:-10%;width:17%;height:95%;background:linear-gradient(#fff9,#fff1)"></div><div style="position:absolute;left:25%;top:-10%;width:17%;height:95%;background:linear-gradient(#fff9,#fff1)"></div></div>
<div style="position:absolute;left:-4%;right:-4%;top:${cupboardTop}px;bottom:0;overflow:hidden;box-shadow:0 -2px 24px #2a1a0e40">${wood('linear-gradient(#c99c6a,#b88552 14px,#a87443 15px,#b98a58 60%)', 900)}<div style="position:absolute;left:0;right:0;top:14px;height:5px;background:#3b211055"></div></div>`;
}

/** A picture on the wall. */
export function hanging(x: number, y: number, width: number, height: number, content: string, edge = 7): string {
  const side = Array.from({ length: edge }, (_, index) => `${index + 1}px ${(index + 1) * 0.6}px 0 #5a4c40`);
  return `<div style="position:absolute;left:${x}px;top:${y}px;width:${width}px;height:${height}px;box-shadow:${side.join(',')},14px 20px 22px #2a1a0e5c,30px 46px 70px #2a1a0e4d">${content}
<div class="fill" style="background:linear-gradient(125deg,#ffffff26,#fff0 45%,#0000001a);box-shadow:inset 1px 1px 0 #fff5"></div></div>`;
}

/** A phone that lies on its back and shows a photo. */
export function phone(x: number, y: number, width: number, turn: number, name: PhotoName, view?: string): string {
  return `<div class="lying" style="${at(x, y, turn)}width:${width}px;height:${width * 2.05}px;border-radius:${width * 0.15}px;background:#17181b;padding:${width * 0.035}px;border:1.500px solid #55585e"><div style="position:relative;width:100%;height:100%;border-radius:${width * 0.12}px;overflow:hidden">${photo(name, view)}<div style="position:absolute;top:${width * 0.05}px;left:36%;width:28%;height:${width * 0.07}px;border-radius:9px;background:#101114"></div><div class="fill" style="background:linear-gradient(120deg,#ffffff30,#fff0 35%)"></div></div></div>`;
}
