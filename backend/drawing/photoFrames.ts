import type { PhotoName } from './photos';

type Hand = [x: number, y: number];
interface Person {
  /** Where the feet stand. */
  x: number;
  y: number;
  height: number;
  kind: 'man' | 'woman' | 'child';
  /** The hands, in a body 40 wide and 120 high; hanging unless given. */
  left?: Hand;
  right?: Hand;
}

/** A standing person as a shadow, seen from behind. */
function person({ x, y, height, kind, left = [5, 62], right = [35, 62] }: Person): string {
  const trousers =
    '<path d="M10.5 56H19.7L19 88L17.4 117H12L12.2 90ZM20.3 56H29.5L27.8 90L28 117H22.6L21 88Z"/><path d="M11 119.5Q10 115.5 14.5 115.5Q18 116 17.8 119.5ZM22.2 119.5Q22 116 25.5 115.5Q30 115.5 29 119.5Z"/>';
  const dress =
    '<path d="M15.8 18H24.2L24.6 22Q30.5 23 31 28L27.5 43Q33 66 34.5 83Q20 88 5.5 83Q7 66 12.5 43L9 28Q9.5 23 15.4 22Z"/><path d="M13.5 80H18.6L17.4 117H13.8ZM21.4 80H26.5L26.2 117H22.6Z"/><path d="M12.5 9Q12 27 14.5 31Q20 34 25.5 31Q28 27 27.5 9Z"/>';
  const shirt = '<path d="M16 16H24L24.6 21Q32.5 22 33.5 28L30.3 44L29.7 60H10.3L9.7 44L6.5 28Q7.5 22 15.4 21Z"/>';
  const head =
    kind === 'child' ? '<ellipse cx="20" cy="10" rx="9.5" ry="10.5"/>' : '<ellipse cx="20" cy="9.5" rx="6.7" ry="8"/>';
  const arm = (shoulder: number, [handX, handY]: Hand) =>
    `<path d="M${shoulder} 27.5Q${(shoulder + handX) / 2 + (handX < 20 ? -1.5 : 1.5)} ${(27 + handY) / 2} ${handX} ${handY}" stroke-width="4.4"/>`;
  return `<g transform="translate(${x} ${y}) scale(${height / 120}) translate(-20 -120)" fill="#1d1420">${head}${kind === 'woman' ? dress : shirt + trousers}<g fill="none" stroke="#1d1420" stroke-linecap="round">${arm(9.5, left)}${arm(30.5, right)}</g></g>`;
}

/** Father, mother and a child between them, hand in hand on wet sand. */
const family = `<defs><linearGradient id="sand" x2="0" y2="1"><stop stop-color="#43273a" stop-opacity="0"/><stop offset=".35" stop-color="#3a2333" stop-opacity=".93"/><stop offset="1" stop-color="#1f1420"/></linearGradient></defs>
<path d="M0 262Q90 252 190 259T400 254V300H0Z" fill="url(#sand)"/>
${person({ x: 148, y: 280, height: 62, kind: 'man', right: [38, 60] })}
${person({ x: 165, y: 280, height: 35, kind: 'child', left: [-7, 16], right: [47, 16] })}
${person({ x: 182, y: 280, height: 57, kind: 'woman', left: [2, 57] })}`;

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
<ellipse cx="292" cy="268" rx="62" ry="22" fill="url(#glow)"/><path d="M266 274L289 248L318 273Z" fill="url(#cloth)"/><path d="M289 248L285 274.5L297 274Z" fill="#fff0c4"/><path d="M289 248L318 273L297 274Z" fill="#c95a1e" opacity=".45"/>${person({ x: 332, y: 277, height: 23, kind: 'man' })}${person({ x: 340, y: 278, height: 21, kind: 'woman' })}`;

const hikers = `${person({ x: 203, y: 100, height: 13, kind: 'man' })}${person({ x: 210, y: 100.5, height: 12, kind: 'woman' })}`;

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
