import { type Box, clipart, label, photoSlot, shape, slide } from '../components';
import { type Tagged, tagged } from '../tagged';
import type { TextRole, Theme } from './styles';

/** Left, top, width and height in millimetres. */
export type Rect = [x: number, y: number, width: number, height: number];
export type Size = [width: number, height: number];

/** What lies on a slide, from the lowest to the topmost. */
export type Item =
  /** `tilt` in degrees, about the middle. The slot is empty unless the theme brings a photo of its own. */
  | { photo: Rect; tilt?: number; frame?: string; themePhoto?: string }
  /** Runs over the trimmed edges that it touches. */
  | { bleeding: Rect }
  | { text: Rect; as: TextRole; align?: 'left' | 'center' | 'right' | 'justify' }
  | { line: Rect }
  | { dot: Rect; color: number }
  | { clipart: Rect; asset: string };

/** One surface to design on. */
export class Sheet {
  constructor(
    readonly width: number,
    readonly height: number,
    private readonly bleed: number,
  ) {}

  /** As fractions of the sheet. */
  at([x, y, width, height]: Rect): Box {
    return [x / this.width, y / this.height, width / this.width, height / this.height];
  }

  draw(id: string, items: Item[], theme: Theme, layoutMode: 'singlePage' | 'fullSpread', ground = theme.page): Tagged {
    const components = items.map((item, index) => this.component(`${id}-${index + 1}`, item, theme));
    return slide({ id, layoutMode, background: ground, components });
  }

  private component(id: string, item: Item, theme: Theme): Tagged {
    if ('photo' in item) {
      const { photo, tilt = 0, frame, themePhoto } = item;
      const more = {
        ...(tilt && { rotation: tilt }),
        ...(frame && { bitmapFrameId: frame }),
        ...(themePhoto && {
          fileData: tagged('FileData', { id: themePhoto, repository: 'themePhoto' }),
          imageRect: cropOfThemePhoto(photo),
        }),
      };
      return photoSlot(id, this.at(turn(photo, tilt)), more);
    }
    if ('bleeding' in item) return photoSlot(id, this.atBleed(item.bleeding), { coordinateType: 'bleedBox' });
    if ('text' in item) {
      const textAlign = item.align ?? theme.align;
      return label(id, this.at(item.text), '', { ...theme.texts[item.as], color: theme.ink, textAlign });
    }
    if ('line' in item) return shape(id, this.at(item.line), 'roundedRectangle', theme.accent);
    if ('dot' in item) return shape(id, this.at(item.dot), 'ellipse', item.color);
    return clipart(id, this.at(item.clipart), item.asset);
  }

  /** As fractions of the sheet with its bleed, into which the edges that lie on the trimmed ones move. */
  private atBleed([x, y, width, height]: Rect): Box {
    const { bleed } = this;
    const span = (start: number, length: number, whole: number): [number, number] => {
      const from = start <= 0 ? 0 : start + bleed;
      const to = start + length >= whole ? whole + 2 * bleed : start + length + bleed;
      return [from / (whole + 2 * bleed), (to - from) / (whole + 2 * bleed)];
    };
    const [left, wide] = span(x, width, this.width);
    const [top, high] = span(y, height, this.height);
    return [left, top, wide, high];
  }
}

/** Components turn about their upper left corner: moves that so that the middle stays. */
function turn([x, y, width, height]: Rect, degrees: number): Rect {
  const [sine, cosine] = [Math.sin((degrees * Math.PI) / 180), Math.cos((degrees * Math.PI) / 180)];
  const [halfWidth, halfHeight] = [width / 2, height / 2];
  return [
    x + halfWidth - (halfWidth * cosine - halfHeight * sine),
    y + halfHeight - (halfWidth * sine + halfHeight * cosine),
    width,
    height,
  ];
}

/** The middle of the photo, which is 3 : 2 like all of them. */
function cropOfThemePhoto([, , slotWidth, slotHeight]: Rect): Tagged {
  const ratio = slotWidth / slotHeight / 1.5;
  const [width, height] = [Math.min(1, ratio), Math.min(1, 1 / ratio)];
  return tagged('Rect', { x: (1 - width) / 2, y: (1 - height) / 2, width, height });
}
