import type { PhotoName } from './photos';

/** One standing person as a shadow, `height` tall, with the feet at x, y. */
function person(x: number, y: number, height: number, kind: 'man' | 'woman' | 'child', lean = 0): string {
  const body =
    kind === 'woman'
      ? '<path d="M14 26Q20 20 26 26L25 45L32 84Q20 88 8 84L15 45Z"/><path d="M12.6 11Q11 26 14 28L26 28Q29 26 27.4 11Z"/>'
      : '<path d="M10.5 27Q20 20 29.5 27L27.5 62Q20 65 12.5 62Z"/>';
  const head = kind === 'child' ? 10.5 : 7.6;
  const legs =
    '<path d="M16.4 60L15.4 117M23.6 60L25 117" stroke-width="7"/><path d="M15 117.5h-4M25 117.5h4" stroke-width="4.5"/>';
  const arms = '<path d="M12 30L5.5 48L3 63M28 30L34.5 48L37 63" stroke-width="4.6"/>';
  return `<g transform="translate(${x} ${y}) scale(${height / 120}) translate(-20 -120) rotate(${lean} 20 120)" fill="#1d1420" stroke="#1d1420" stroke-width="0" stroke-linecap="round" stroke-linejoin="round"><ellipse cx="20" cy="${kind === 'child' ? 9 : 11}" rx="${head}" ry="${head * 1.15}"/><path d="M20 14V26" stroke-width="6"/>${body}${legs}<g fill="none">${arms}</g></g>`;
}

const family = `<defs><linearGradient id="sand" x2="0" y2="1"><stop stop-color="#43273a" stop-opacity="0"/><stop offset=".35" stop-color="#3a2333" stop-opacity=".93"/><stop offset="1" stop-color="#1f1420"/></linearGradient></defs>
<path d="M0 262Q90 252 190 259T400 254V300H0Z" fill="url(#sand)"/>
<g opacity=".35" transform="translate(0 553) scale(1 -1)" filter="blur(1.2px)">${person(146, 277, 30, 'man')}${person(194, 277, 30, 'woman')}</g>
${person(142, 279, 104, 'man')}${person(169.5, 279, 60, 'child', 3)}${person(195, 279, 96, 'woman')}`;

const umbrella = (x: number, y: number, r: number, color: string) => {
  const wedge = (turn: number) =>
    `<path d="M0 0L${r * Math.sin(0.3927)} ${-r * Math.cos(0.3927)}A${r} ${r} 0 0 0 ${-r * Math.sin(0.3927)} ${-r * Math.cos(0.3927)}Z" transform="rotate(${turn})"/>`;
  return `<ellipse cx="${x + r * 0.7}" cy="${y + r * 0.55}" rx="${r}" ry="${r * 0.96}" fill="#5a3a1c" opacity=".42" filter="blur(1.3px)"/>
<g transform="translate(${x} ${y}) rotate(${x})"><circle r="${r}" fill="#fdfaf4"/><g fill="${color}">${[0, 90, 180, 270].map(wedge).join('')}</g><circle r="1" fill="#fff"/></g>`;
};
const towel = (x: number, y: number, turn: number, color: string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><rect x="1" y="1.3" width="7.5" height="17" fill="#5a3a1c" opacity=".35"/><rect width="7.5" height="17" rx=".6" fill="${color}"/><path d="M0 3.5h7.5M0 13.5h7.5" stroke="#fff" stroke-width="1.1" opacity=".8"/></g>`;
const bathers = [
  umbrella(66, 62, 14, '#d9483b') + towel(84, 56, 8, '#3b7ea1') + towel(95, 58, 12, '#f2b134'),
  umbrella(128, 142, 14, '#e9a82c') + towel(104, 136, -12, '#d96c5f'),
  umbrella(52, 190, 14, '#2d8a8f') + towel(71, 184, 10, '#fff3dc') + towel(82, 187, 4, '#8fb8a8'),
  umbrella(150, 246, 14, '#d9483b') + towel(170, 239, 14, '#35627c'),
  umbrella(18, 118, 14, '#f0f0ea'),
].join('');

const canoe = `<g transform="translate(142 212)"><g opacity=".35" transform="scale(1 -1) translate(0 -6)" filter="blur(.8px)"><path d="M-17 0Q0 6 17 0L13 5H-13Z" fill="#b23a26"/></g>
<path d="M-4 -9.5a2 2 0 1 1 .1 0M-6.2 0L-5.2 -7Q-3.5 -9 -2 -7L-1.4 0Z" fill="#24303a"/><path d="M5.6 -8.6a1.8 1.8 0 1 1 .1 0M3.6 0L4.4 -6.4Q6 -8 7.4 -6.4L8 0Z" fill="#d9a441"/><path d="M-11 3L2 -8" stroke="#e8d7b8" stroke-width=".7"/>
<path d="M-18 -1.6Q0 3.4 18 -1.6L13.5 4.2Q0 6 -13.5 4.2Z" fill="#c8402a"/><path d="M-18 -1.6Q0 3.4 18 -1.6" stroke="#f3d9c4" stroke-width=".7" fill="none"/></g>`;

const tent = `<defs><radialGradient id="glow"><stop stop-color="#ffb24d" stop-opacity=".75"/><stop offset="1" stop-color="#ff8a2a" stop-opacity="0"/></radialGradient><linearGradient id="cloth" x2="0" y2="1"><stop stop-color="#ffd98a"/><stop offset="1" stop-color="#e8742a"/></linearGradient></defs>
<ellipse cx="292" cy="268" rx="62" ry="22" fill="url(#glow)"/><path d="M266 274L289 248L318 273Z" fill="url(#cloth)"/><path d="M289 248L285 274.500L297 274Z" fill="#fff0c4"/><path d="M289 248L318 273L297 274Z" fill="#c95a1e" opacity=".45"/>${person(332, 277, 23, 'man')}${person(340, 278, 21, 'woman')}`;

const hikers = `${person(203, 100, 13, 'man')}${person(210, 100.5, 12, 'woman')}`;

const overlays: Partial<Record<PhotoName, string>> = {
  sunset: family,
  beach: bathers,
  lake: canoe,
  stars: tent,
  dunes: hikers,
};

/** A photo that fills its box; `view` cuts "x y width height" out of its 400 by 300. */
export function photo(name: PhotoName, view = '0 0 400 300'): string {
  return `<svg class="photo" viewBox="${view}" preserveAspectRatio="xMidYMid slice"><image href="photos/${name}.jpg" width="400" height="300"/>${overlays[name] ?? ''}</svg>`;
}
