import { presentation } from '../components';
import type { Tagged } from '../tagged';
import type { Theme } from './styles';
import { marginOf } from './halves';
import { type Item, Sheet, type Size } from './Sheet';

function draw(kind: string, theme: Theme, [width, height]: Size, items: Item[]): Tagged {
  const id = `${kind}-${theme.id}`;
  return presentation(id, theme.version, [
    new Sheet(width, height, 3).draw(`${id}-1`, items, theme, 'fullSpread', theme.page),
  ]);
}

/** A photo from edge to edge. */
export const picture = (theme: Theme, size: Size) => draw('picture', theme, size, [{ bleeding: [0, 0, ...size] }]);

/** What goes round a mug; the handle is where the sheet ends. */
export function mug(theme: Theme, size: Size): Tagged {
  const [width, height] = size;
  const [first, second] = theme.cliparts;
  const small = height * 0.2;
  const middle = width / 2;
  /** Between the photos, with air beside it; five lines of it reach down to the second ornament. */
  const words = width * (theme.id === 'porto' ? 0.24 : 0.21);
  const photos: Item[] =
    theme.id === 'porto'
      ? [{ bleeding: [0, 0, width * 0.36, height] }, { bleeding: [width * 0.64, 0, width * 0.36, height] }]
      : [
          { photo: [width * 0.07, height * 0.14, height * 0.72, height * 0.72] },
          { photo: [width * 0.93 - height * 0.72, height * 0.14, height * 0.72, height * 0.72] },
        ];
  return draw('mug', theme, size, [
    ...photos,
    { clipart: [middle - small / 2, height * 0.07, small, small], asset: first },
    { text: [middle - words / 2, height * 0.28, words, 9], as: 'heading', align: 'center' },
    { clipart: [middle - small * 0.35, height * 0.79, small * 0.7, small * 0.7], asset: second },
  ]);
}

/** A print with room for a few words. One theme has two photos, another brings a piece of its sky. */
export function card(theme: Theme, size: Size): Tagged {
  const [width, height] = size;
  const margin = marginOf(size);
  const band = Math.max(15, height * 0.17);
  const room = { width: width - 2 * margin, height: height - margin - band };
  const half = (room.width - 3) / 2;
  const strip = room.width * 0.2;
  const photos: Record<string, Item[]> = {
    sahara: [{ photo: [margin, margin, half, room.height] }, { photo: [margin + half + 3, margin, half, room.height] }],
    nordlys: [
      { photo: [margin, margin, room.width - strip - 3, room.height] },
      { photo: [width - margin - strip, margin, strip, room.height], themePhoto: 'photo-sky' },
    ],
  };
  return draw('card', theme, size, [
    ...(photos[theme.id] ?? [{ photo: [margin, margin, room.width, room.height] }]),
    { text: [margin, height - band + band * 0.28, room.width, 9], as: 'heading', align: 'center' },
  ]);
}

/** A square photo on a print with a broad lower edge, where people used to write by hand. */
export function retro(theme: Theme, size: Size): Tagged {
  const [width, height] = size;
  const margin = width * 0.069;
  const side = width - 2 * margin;
  return draw('retro', theme, size, [
    { photo: [margin, margin, side, side] },
    { text: [margin, height - (height - margin - side) * 0.73, side, 9], as: 'heading', align: 'center' },
  ]);
}
