import { expect, test } from 'vitest';
import { AFRect } from './AFRect';
import { ComponentsGroupsUtils } from './ComponentsGroupsUtils';
import { GeometryUtil } from './GeometryUtil';
import { Rect } from './Rect';
import { RectUtil } from './RectUtil';

test('a rectangle turns clockwise about its top-left corner', () => {
  const rect = new Rect(10, 20, 4, 2);
  const box = GeometryUtil.getRectBoundingBox(rect, Math.PI / 2);
  expect([box.x, box.y, box.width, box.height].map(Math.round)).toEqual([8, 20, 2, 4]);
  const centre = RectUtil.centerPoint(rect, Math.PI / 2);
  expect([centre.x, centre.y].map(Math.round)).toEqual([9, 22]);
  expect(GeometryUtil.getRectBoundingBox(rect, 0)).toEqual(rect);
});

test.each<[string, Rect, number]>([
  ['apart', new Rect(20, 0, 5, 5), 0],
  ['touching', new Rect(10, 0, 5, 5), 0],
  ['half inside', new Rect(8, 0, 4, 5), 0.5],
  ['inside', new Rect(1, 1, 2, 2), 1],
  ['without an area', new Rect(1, 1, 0, 2), 0],
])('the share of a rectangle within an area: %s', (_rule, rect, share) => {
  expect(GeometryUtil.getRectsIntersectionSolution(new Rect(0, 0, 10, 10), rect)).toBe(share);
});

test('rectangles are equal in all four values or not at all', () => {
  const others = [
    new Rect(1, 2, 3, 4),
    new Rect(0, 2, 3, 4),
    new Rect(1, 0, 3, 4),
    new Rect(1, 2, 0, 4),
    new Rect(1, 2, 3),
  ];
  expect(others.map((rect) => RectUtil.isEqual(new Rect(1, 2, 3, 4), rect))).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
});

test('the largest rectangle of a ratio is centred unless aligned', () => {
  expect(GeometryUtil.getMaxAlignedRectInBoundSize(2, 100, 100)).toEqual(new Rect(0, 25, 100, 50));
  expect(GeometryUtil.getMaxAlignedRectInBoundSize(0.5, 100, 100, { hAlign: 1, vAlign: 0 })).toEqual(
    new Rect(50, 0, 50, 100),
  );
});

test('a stored rectangle never holds a value that JSON cannot write', () => {
  expect(JSON.stringify(AFRect.from({ x: Number.NaN, y: 1, width: Infinity, height: 2 }))).toBe(
    '{"__type":"Rect","x":0,"y":1,"width":0,"height":2}',
  );
});

test('the gap between rectangles is measured on each axis, and is negative where they overlap', () => {
  const gap = RectUtil.getManhattanDistanceBetweenRects(new Rect(0, 0, 4, 4), new Rect(10, 1, 2, 9));
  expect(gap).toEqual({ width: 6, height: -3 });
});

test('a group turns about its pivot while each rectangle keeps its own turn', () => {
  const rect = new Rect(10, 0, 4, 2);
  const own = ComponentsGroupsUtils.rotateRectAroundPointByAngle(rect, 0.3, RectUtil.centerPoint(rect, 0.3), 1);
  expect([own.x, own.y]).toEqual([expect.closeTo(10), expect.closeTo(0)]);
  const turned = ComponentsGroupsUtils.rotateRectAroundPointByAngle(rect, 0, { x: 0, y: 1 }, Math.PI / 2);
  expect(turned).toEqual({ x: expect.closeTo(-2), y: expect.closeTo(12), width: 4, height: 2 });
});
