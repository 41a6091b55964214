import { expect, test } from 'vitest';
import { YolVarnelLabelModifier } from '@/engine/model/document/YolVarnelLabelModifier';
import { families } from './families';
import type { Size } from './pages/Sheet';
import type { Tagged } from './tagged';
import { designName, themeDesign, themes } from './themes';

/** In ems: the width of a usual letter by its font, and the height of a line. */
const letterWidths: Record<string, number> = { 'Crimson Text': 0.46, Lora: 0.55, Montserrat: 0.6 };
const lineHeight = 1.3;
const millimetresPerPoint = 25.4 / 72;
/** Between a text and a photo, in millimetres. */
const air = 2;

/** In millimetres. */
function boxOf(part: Tagged, [width, height]: Size) {
  const [x, y, w, h] = [part.x, part.y, part.width, part.height] as [number, number, number, number];
  return { left: x * width, top: y * height, right: (x + w) * width, bottom: (y + h) * height };
}

/** Whether a text of so many letters stays on its page and clear of all else there. */
function hasRoom(label: Tagged, letters: number, components: Tagged[], sheet: Size): boolean {
  const { left, top, right } = boxOf(label, sheet);
  const size = Number(label.fontSize) * millimetresPerPoint;
  const lines = Math.ceil((letters * letterWidths[label.font as string]! * size) / (right - left));
  const bottom = top + lines * lineHeight * size;
  const isClear = components.every((other) => {
    if (other === label || other.rotation) return true;
    const box = boxOf(other, sheet);
    const gap = other.type === 'contentImage' ? air : 0;
    return right + gap <= box.left || box.right + gap <= left || bottom + gap <= box.top || box.bottom + gap <= top;
  });
  return isClear && bottom <= sheet[1];
}

test.each(families)('the texts of family $id have room for all that they take, in every theme', (family) => {
  const { id, designs, formats, designPages = Object.values(formats), productType } = family;
  YolVarnelLabelModifier.registerData(id);
  const { maxCharacters } = YolVarnelLabelModifier.getVarnelLabelParams();
  YolVarnelLabelModifier.clean();
  const letters = maxCharacters > 0 ? maxCharacters : 30;

  for (const kind of Object.values(designs ?? {})) {
    for (const [theme, page] of themes.flatMap(({ id: name }) => designPages.map((size) => [name, size] as const))) {
      const sheet: Size = designs && 'cover' in designs ? [page[0] * 2, page[1]] : page;
      // The words on a print are as large in each format.
      const sheets = productType === 'prints' ? Object.values(formats) : [sheet];
      const slides = themeDesign(kind, designName(theme, page))!.slides as unknown as { components: Tagged[] }[];
      const crowded = slides.flatMap(({ components }) =>
        components
          .filter(({ type }) => type === 'varnelLabel')
          .filter((text) => !sheets.every((each) => hasRoom(text, letters, components, each))),
      );
      expect(crowded).toEqual([]);
    }
  }
});
