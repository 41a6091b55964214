/*
 * Checks how a skin's layers and the slide are placed against each other, using one binding whose
 * picture is larger than the slide. The styles are compared as the strings and numbers that the
 * views receive.
 */
import { expect, test } from 'vitest';
import { SkinLayer } from '@/editor/project/SkinLayer';
import { SkinLayerData } from '@/engine/model/project/SkinLayerData';
import { SkinLayerUtil } from './SkinLayerUtil';

/**
 * The given fields come last in the assignment, so they replace the defaults for edges and
 * position.
 */
const layer = (fields: Partial<SkinLayerData>) =>
  new SkinLayer(
    Object.assign(new SkinLayerData(), { verticalSnapEdge: 'top', horizontalSnapEdge: 'left', position: -1 }, fields),
  );
const binding = { imageWidth: 1000, imageHeight: 800, offsetX: 100, offsetY: 50, slideHeight: 700 };

test('the slide lies as deep in its binding as the picture says', () => {
  const inset = { position: 'absolute', left: '10%', right: '10%', top: '6.25%', bottom: '6.25%' };
  expect(SkinLayerUtil.getSlideStyle(layer(binding))).toEqual(inset);
  // The slide takes 0.8 of the width and 0.875 of the height, so 1.25 × 0.8 / 0.875 = 800 / 700.
  expect(SkinLayerUtil.getSlideAspectRatio(layer(binding), 1.25)).toBeCloseTo(800 / 700, 9);
});

test('a picture of unknown size leaves the slide where it is', () => {
  expect(SkinLayerUtil.getSlideStyle(layer({ horizontalSnapEdge: 'right' }))).toEqual({ right: 0, top: 0 });
  expect(SkinLayerUtil.getSlideAspectRatio(layer({}), 1.5)).toBe(1.5);
});

test('only the layers after the first one reach out of the box', () => {
  const [first, second] = [0, 1].map((index) => SkinLayerUtil.getLayerStyle(layer(binding), index));
  // Only the width is set, since the slide's 700 is less than the picture's 800; the height
  // follows from the aspect ratio.
  expect(first).toEqual({ position: 'absolute', left: 0, top: 0, width: '100%', aspectRatio: 1.25, zIndex: 0 });
  expect(second).toMatchObject({ left: '-10%', top: '-6.25%' });
  // A slide as high as the picture makes the height decisive instead. The offset goes to whichever
  // edge the layer snaps to, here the right one.
  const cover = layer({ ...binding, slideHeight: 800, position: 0, horizontalSnapEdge: 'right' });
  expect(SkinLayerUtil.getLayerStyle(cover, 1)).toMatchObject({ right: '-10%', height: '100%', zIndex: 1000 });
});

test('a plain colour, which has no shape of its own, fills the box', () => {
  const colour = layer({ type: 'color', colorHex: '#ffcc00' });
  expect(SkinLayerUtil.getLayerStyle(colour, 0)).toMatchObject({ left: 0, top: 0, width: '100%', height: '100%' });
});
