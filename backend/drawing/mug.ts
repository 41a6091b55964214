import { photo } from './photoFrames';
import type { PhotoName } from './photos';

/** A white mug with a photo round it, its handle on the right; `height` without the shadow. */
export function mug(x: number, y: number, height: number, name: PhotoName, words = ''): string {
  const id = `${name}${Math.round(x)}`;
  const body = 'M12 12V84Q12 98 46 98T80 84V12Q80 20 46 20T12 12Z';
  return `<div style="position:absolute;left:${x}px;top:${y}px;width:${height * 1.12}px;height:${height}px">
<div style="position:absolute;left:6%;right:20%;bottom:-4%;height:12%;border-radius:50%;background:#2a1a0e;opacity:.36;filter:blur(${height / 26}px)"></div>
<svg viewBox="0 0 112 100" style="position:absolute;inset:0;width:100%;height:100%;overflow:visible"><defs>
<clipPath id="b${id}"><path d="${body}"/></clipPath>
<linearGradient id="s${id}"><stop stop-color="#000" stop-opacity=".3"/><stop offset=".16" stop-color="#000" stop-opacity=".04"/><stop offset=".3" stop-color="#fff" stop-opacity=".4"/><stop offset=".42" stop-color="#fff" stop-opacity="0"/><stop offset=".72" stop-color="#000" stop-opacity=".05"/><stop offset="1" stop-color="#000" stop-opacity=".42"/></linearGradient>
<linearGradient id="h${id}" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#cfc8bd"/></linearGradient></defs>
<path d="M79 30Q104 24 104 50T78 76" fill="none" stroke="#b9b1a5" stroke-width="9.5" stroke-linecap="round"/><path d="M79 29Q103 23.5 103 49.5T78 75" fill="none" stroke="url(#h${id})" stroke-width="8" stroke-linecap="round"/>
<path d="${body}" fill="#fdfcfa"/></svg>
<svg viewBox="0 0 112 100" style="position:absolute;inset:0;width:100%;height:100%;overflow:visible"><g clip-path="url(#b${id})"><foreignObject x="12" y="16" width="68" height="74"><div xmlns="http://www.w3.org/1999/xhtml" style="width:68px;height:74px">${photo(name, '60 20 260 260')}</div></foreignObject>${words && `<text x="46" y="84" text-anchor="middle" font-family="Poppins" font-weight="600" font-size="7" fill="#fff">${words}</text>`}<path d="${body}" fill="url(#s${id})"/></g>
<ellipse cx="46" cy="12" rx="34" ry="7.6" fill="#f6f3ee"/><ellipse cx="46" cy="12.6" rx="31" ry="6.1" fill="#5d3218"/><path d="M15 12.6A31 6.1 0 0 1 77 12.6A31 4.6 0 0 0 15 12.6Z" fill="#d9d2c6"/></svg></div>`;
}
