import { type Tagged, tagged } from './tagged';

/** Background pictures; their files lie in backend/pictures as webp. */
const backgrounds = ['bg-linen', 'bg-night', 'bg-leaves', 'bg-dots', 'bg-watercolour'];
export const backgroundSize = { width: 1600, height: 800 };

/** Small drawings to put on a page, as the content of an SVG of 100 by 100. */
const cliparts: Record<string, string> = {
  'clip-sun': `<circle cx="50" cy="50" r="20" fill="#f2b134"/><g stroke="#f2b134" stroke-width="6" stroke-linecap="round">${Array.from({ length: 8 }, (_, i) => `<path d="M50 18V8" transform="rotate(${i * 45} 50 50)"/>`).join('')}</g>`,
  'clip-heart':
    '<path d="M50 86C14 62 8 44 8 32A22 22 0 0 1 50 24A22 22 0 0 1 92 32C92 44 86 62 50 86Z" fill="#d9483b"/>',
  'clip-star': '<path d="M50 6L63 36L95 39L71 61L78 93L50 76L22 93L29 61L5 39L37 36Z" fill="#f2b134"/>',
  'clip-leaf':
    '<path d="M12 88C10 40 40 10 90 10C90 60 60 90 12 88Z" fill="#5f8f6b"/><path d="M12 88L68 32" stroke="#fff" stroke-width="3" opacity=".7"/>',
  'clip-plane':
    '<path d="M6 54L94 10L66 90L46 62Z" fill="#33568f"/><path d="M94 10L46 62L44 88L56 74Z" fill="#22406e"/>',
  'clip-anchor':
    '<g fill="none" stroke="#2c4a57" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"><circle cx="50" cy="18" r="9"/><path d="M50 27V90M30 42H70M12 58Q16 90 50 90T88 58"/></g>',
  'clip-wave':
    '<g fill="none" stroke="#3b7ea1" stroke-width="6" stroke-linecap="round"><path d="M8 38Q19 26 30 38T52 38T74 38T92 36"/><path d="M8 62Q19 50 30 62T52 62T74 62T92 60" opacity=".55"/></g>',
  'clip-branch':
    '<path d="M14 86Q46 62 84 16" fill="none" stroke="#8a6a48" stroke-width="3.5" stroke-linecap="round"/><g fill="#c98d5e"><ellipse cx="32" cy="58" rx="13" ry="5.5" transform="rotate(-78 32 58)"/><ellipse cx="52" cy="37" rx="13" ry="5.5" transform="rotate(-86 52 37)"/><ellipse cx="48" cy="70" rx="13" ry="5.5" transform="rotate(-14 48 70)"/><ellipse cx="67" cy="48" rx="13" ry="5.5" transform="rotate(-22 67 48)"/><ellipse cx="82" cy="25" rx="12" ry="5" transform="rotate(-52 82 25)"/></g>',
  'clip-peak':
    '<path d="M4 84L38 24L56 54L66 40L96 84Z" fill="#8fa6c4"/><path d="M38 24L27 44L35 50L41 44L48 52L51 46Z" fill="#fff"/>',
};

const size = (width: number, height: number) => tagged('Size', { width, height });
const chosen = (ids: string[], all: string[]) => (ids.length ? all.filter((id) => ids.includes(id)) : all);

/** These are pictures like the backgrounds, all others are drawn by whoever shows them. */
export const paintedCliparts = ['clip-branch'];

/** `ids` picks; an empty list gives all. */
export const backgroundAssets = (ids: string[], origin: string): Tagged[] =>
  chosen(ids, backgrounds).map((id) =>
    tagged('ImageAssetData', {
      id,
      tags: [],
      url: `${origin}/storage/media/asset/${id}`,
      originalImageSize: size(backgroundSize.width, backgroundSize.height),
      mimetype: 'image/webp',
    }),
  );

export const clipartAssets = (ids: string[], origin: string): Tagged[] =>
  chosen(ids, Object.keys(cliparts)).map((id) =>
    tagged('ImageAssetData', {
      id,
      tags: [],
      url: `${origin}/storage/media/clipart/${id}`,
      originalImageSize: size(300, 300),
      mimetype: paintedCliparts.includes(id) ? 'image/webp' : 'image/svg+xml',
    }),
  );

export function clipartFile(id: string): string | undefined {
  const drawing = Object.hasOwn(cliparts, id) ? cliparts[id] : undefined;
  return (
    drawing && `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="300" height="300">${drawing}</svg>`
  );
}
