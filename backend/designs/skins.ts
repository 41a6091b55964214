import { type Tagged, tagged } from './tagged';

interface Layer {
  name: string;
  /** Below 0 it lies behind the pages, else over them. */
  position: number;
  image: [width: number, height: number];
  /** How far the pages lie inside the picture. */
  offset: [x: number, y: number];
}

/** What surrounds the pages on the screen. */
const layers = {
  /** A paper edge around the pages of a folded book; two of them are twice as wide as high. */
  paper: { name: 'skin-paper', position: -1, image: [1000, 500], offset: [100, 50] },
  /** Woven cloth over the whole cover, with a window for the photo. */
  clothCover: { name: 'skin-cloth-cover', position: 1, image: [1624, 800], offset: [0, 0] },
} satisfies Record<string, Layer>;

export function skin(kind: keyof typeof layers, origin: string): Tagged {
  const { name, position, image, offset }: Layer = layers[kind];
  const [imageWidth, imageHeight] = image;
  const [offsetX, offsetY] = offset;
  const layer = tagged('SkinLayerData', {
    id: name,
    position,
    type: 'png',
    url: `${origin}/pictures/${name}.webp`,
    colorHex: '',
    offsetX,
    offsetY,
    slideWidth: imageWidth - 2 * offsetX,
    slideHeight: imageHeight - 2 * offsetY,
    verticalSnapEdge: 'top',
    horizontalSnapEdge: 'left',
    imageWidth,
    imageHeight,
  });
  return tagged('SkinData', { defaultBgColor: '', pages: [tagged('SkinPageData', { layers: [layer] })] });
}
