/*
 * Builds a page that holds the kinds of component side by side, in variants of rotation,
 * mirroring, alignment and style, and puts it in place of the first slide's content. Photos, texts
 * and shapes come from three functions with hand-set boxes, chosen to share one page. The exported
 * function joins them and passes them through the presentation's own document form. Two photo
 * slots carry known ids, by which later code can treat them differently.
 */
import type { EditorStore } from '@/editor/store/EditorStore';
import { BindArray } from '@/engine/base/BindArray';
import { BarcodeData } from '@/engine/model/document/BarcodeData';
import { ClipartData } from '@/engine/model/document/ClipartData';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EllipseData } from '@/engine/model/document/EllipseData';
import { LogoData } from '@/engine/model/document/LogoData';
import { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';

/**
 * Rotation is in degrees, as the 90 of the text on its side shows, and counts as 0 when left out.
 */
type Box = readonly [x: number, y: number, width: number, height: number, rotation?: number];

/**
 * Changes the component that it is given and returns it. `fields` are assigned last, so they win
 * over the box should both name the same property.
 */
function place<T extends CompData>(component: T, [x, y, width, height, rotation = 0]: Box, fields: Partial<T> = {}): T {
  return Object.assign(component, { x, y, width, height, rotation }, fields);
}

/**
 * `fields` come after the defaults, so `{ font: 'Cookie' }` replaces Lora while the size stays
 * 6.5.
 */
const text = (box: Box, words: string, fields: Partial<VarnelLabelData> = {}) =>
  place(new VarnelLabelData(), box, { text: words, font: 'Lora', fontSize: 6.5, ...fields });

const paragraph = 'We left before sunrise and had the whole shore to ourselves until noon.';

/** Slots that are filled in a way of their own. */
export const slotIds = { empty: 'empty', blurred: 'blurred' };

/** Photos in all quarter turns, below them the same mirrored, two that lie askew, and two slots that need attention. */
const photos = (): CompData[] => [
  ...[0, 1, 2, 3].flatMap((imageRotated) =>
    [false, true].map((imageFlippedHorizontally) =>
      place(new ContentImageData(), [0.02 + imageRotated * 0.12, imageFlippedHorizontally ? 0.25 : 0.03, 0.11, 0.2], {
        imageRotated,
        imageFlippedHorizontally,
      }),
    ),
  ),
  place(new ContentImageData(), [0.05, 0.52, 0.15, 0.2, -8]),
  place(new ContentImageData(), [0.29, 0.49, 0.15, 0.2, 12], { imageRotated: 1 }),
  place(new ContentImageData(), [0.24, 0.78, 0.1, 0.19], { id: slotIds.empty }),
  place(new ContentImageData(), [0.36, 0.78, 0.1, 0.19], { id: slotIds.blurred }),
];

/**
 * The four alignments stand in one column: steps of 0.115 with a height of 0.1 put them at 0.03,
 * 0.145, 0.26 and 0.375, with 0.015 free between them.
 */
const texts = (): CompData[] => [
  ...(['left', 'center', 'right', 'justify'] as const).map((textAlign, index) =>
    text([0.53, 0.03 + index * 0.115, 0.2, 0.1], paragraph, { textAlign }),
  ),
  text([0.76, 0.03, 0.2, 0.05], 'Bold', { bold: true }),
  text([0.76, 0.08, 0.2, 0.05], 'Italic', { italic: true }),
  text([0.76, 0.13, 0.2, 0.05], 'Bold italic, underlined', { bold: true, italic: true, underline: true }),
  text([0.76, 0.18, 0.2, 0.05], 'Spaced out', { letterSpacing: 3 }),
  text([0.76, 0.23, 0.2, 0.1], 'Lines that stand\nfar apart', { lineHeight: 13 }),
  text([0.97, 0.06, 0.2, 0.05, 90], 'On its side', { color: 0xc0503a }),
  text([0.76, 0.4, 0.2, 0.05], 'A face that is missing', { font: 'Cookie', bold: true }),
];

/**
 * Each clipart gives two components, plain at 0.77 and mirrored below it at 0.88. The column moves
 * by 0.08 per clipart, so the third stands at x = 0.19. A long list would therefore run into the
 * shapes further right; an empty one just adds no cliparts.
 */
const shapes = (cliparts: readonly { readonly id: string }[]): CompData[] => [
  place(new EllipseData(), [0.53, 0.55, 0.1, 0.14], { borderWidth: 0.2, borderColor: 0x33568f }),
  place(new RoundedRectangleData(), [0.65, 0.55, 0.1, 0.14], { roundness: 0.5, borderWidth: 0.1, opacity: 0.6 }),
  place(new RoundedRectangleData(), [0.77, 0.55, 0.1, 0.07], { roundness: 1 }),
  ...cliparts.flatMap(({ id: assetId }, index) =>
    [false, true].map((imageFlippedHorizontally) =>
      place(new ClipartData(), [0.03 + index * 0.08, imageFlippedHorizontally ? 0.88 : 0.77, 0.05, 0.1], {
        assetId,
        imageFlippedHorizontally,
      }),
    ),
  ),
  place(new BarcodeData(), [0.77, 0.72, 0.15, 0.12], { textAlign: 'center' }),
  place(new LogoData(), [0.93, 0.72, 0.06, 0.12]),
];

/** Puts each kind of component in each of its forms on the project's first slide. */
export function drawEveryComponent({ presentation, assets }: EditorStore): void {
  if (!presentation) return;
  // The change is made on the document and read back by `updateFromJSON`, which has to come last
  // for the presentation to take it over. The new array replaces the slide's components, so what
  // the project had there is gone.
  const document = presentation.toServerJSON();
  const slide = document.slides.get(0);
  if (slide) slide.components = new BindArray([...photos(), ...texts(), ...shapes(assets?.cliparts ?? [])]);
  presentation.updateFromJSON(document);
}
