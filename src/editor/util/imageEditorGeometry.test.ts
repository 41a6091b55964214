import { expect, test } from 'vitest';
import { Corner } from '@/editor/kinds/Corner';
import { GeometryUtil } from './GeometryUtil';
import { ImageEditorUtil } from './ImageEditorUtil';
import { RectUtil } from './RectUtil';
import { UnitsUtil } from './UnitsUtil';

test('lengths on paper become print pixels', () => {
  expect(UnitsUtil.mm2px(10, 300)).toBeCloseTo(118.1102361, 7);
  expect(UnitsUtil.pt2px(12, 300)).toBeCloseTo(50.0003149, 7);
});

test('a rectangle becomes fractions of its bound, and of a flat bound nothing', () => {
  const rect = { x: 100, y: 30, width: 50, height: 60 };
  expect(UnitsUtil.pxToRelative(rect, { width: 200, height: 300 })).toBe(rect);
  expect(rect).toEqual({ x: 0.5, y: 0.1, width: 0.25, height: 0.2 });
  expect(UnitsUtil.pxToRelative(rect, { width: 0, height: 1 })).toEqual({ x: 0, y: 0.1, width: 0, height: 0.2 });
});

test('the largest crop lies in the middle of its bound, the photo that fills a frame may stick out', () => {
  const aligned = GeometryUtil.getMaxAlignedRectInBoundSize(2 / 3, { width: 380, height: 625 });
  expect(aligned).toEqual({ x: 0, y: expect.closeTo(27.5), width: 380, height: expect.closeTo(570) });
  const filling = GeometryUtil.getFillCentredRectInBoundSize(4 / 3, { width: 300, height: 300 });
  expect(filling).toEqual({ x: -50, y: 0, width: 400, height: 300 });
});

test('the crop counts in pixels of the turned photo', () => {
  const crop = { x: 0, y: 0, width: 0.5, height: 1 };
  const photo = { width: 4000, height: 3000 };
  expect(ImageEditorUtil.getCropperSize(photo, crop, 2)).toEqual({ width: 2000, height: 3000 });
  expect(ImageEditorUtil.getCropperSize(photo, crop, 1)).toEqual({ width: 1500, height: 4000 });
  expect(photo).toEqual({ width: 4000, height: 3000 });
});

test.each([
  [-20, -20, 200, Corner.LEFT_TOP],
  [-21, 0, 200, Corner.NONE],
  [100, 50, 200, Corner.NONE],
  [190, 95, 200, Corner.RIGHT_BOTTOM],
  [220, -20, 200, Corner.RIGHT_TOP],
  [35, 65, 200, Corner.LEFT_BOTTOM],
  [30, 10, 60, Corner.LEFT_TOP],
])('a touch at (%i, %i) of a crop that is %i wide', (x, y, width, corner) => {
  expect(ImageEditorUtil.getSelectedCorner({ x, y }, { width, height: 100 })).toBe(corner);
});

test('a dragged corner follows the diagonal', () => {
  expect(ImageEditorUtil.getMoveDx(300, 200, 30, 20)).toBeCloseTo(30);
  expect(ImageEditorUtil.getMoveDx(300, 200, 30, 0)).toBeCloseTo(20.7692308);
});

test('the middle of a turned rectangle turns with it', () => {
  const centre = RectUtil.centerPoint({ x: 10, y: 10, width: 20, height: 10 }, 90);
  expect(centre).toEqual({ x: expect.closeTo(5), y: expect.closeTo(20) });
});
