/*
 * Checks how component edges are pulled to the end of the bleed when a page gets wider. A helper
 * builds a slide with one component, runs the snapping and returns the resulting rectangle, which
 * a table of cases compares with the expected one. Rectangles are fractions of the trimmed page,
 * except where a case measures by the bleed box.
 */
import { expect, test } from 'vitest';
import { Rect } from '@/engine/base/Rect';
import { CompData } from '@/engine/model/document/CompData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { AutoScaleToBleedboxActions } from './AutoScaleToBleedboxActions';
import { AutoScaleToBleedboxUtils } from './AutoScaleToBleedboxUtils';

type Numbers = [x: number, y: number, width: number, height: number];

/** Where a component lands when a page of 200 × 200 mm becomes 300 × 200 mm. */
function snap(
  rect: Numbers,
  {
    bleed = 3,
    rotation = 0,
    isKnown = true,
    now = rect,
    Kind = CompData,
    isEdgeChosen = false,
    coordinateType = 'contentBox',
  } = {},
): Numbers {
  // The component sits at `now`, while the map below holds `rect`, so a case can tell the earlier
  // place from the present one.
  const [x, y, width, height] = now;
  const component = Object.assign(new Kind(), { x, y, width, height, rotation, coordinateType });
  const slide = new SlideData();
  slide.components.push(component);
  const [previous, current] = AutoScaleToBleedboxUtils.calculatePreviousAndCurrentWorkspaceDimensions(
    new Rect(-bleed, -bleed, 200 + 2 * bleed, 200 + 2 * bleed),
    new Rect(-bleed, -bleed, 300 + 2 * bleed, 200 + 2 * bleed),
    new Rect(0, 0, 200, 200),
    new Rect(0, 0, 300, 200),
  );
  // An empty map stands for a component that was not there before the scaling.
  const before = new Map(isKnown ? [[component.id, new Rect(...rect)]] : []);
  AutoScaleToBleedboxActions.scaleSlideComps(slide, previous!, current!, before, new PresentationModel(), isEdgeChosen);
  return [component.x, component.y, component.width, component.height];
}

/**
 * Divisions such as 3 / 206 are not exact in floating point, so nine decimals have to do.
 */
const close = (numbers: Numbers) => numbers.map((number) => expect.closeTo(number, 9) as number);
/**
 * With 3 mm of bleed on a 200 mm page, -3 / 200 is -0.015 and 206 / 200 is 1.03. At 300 mm wide
 * the same reach is -0.01 and 1.02.
 */
const fullPage: Numbers = [-0.015, -0.015, 1.03, 1.03];

// In the last case the left edge moves from 0.2 to -0.01, making the width 0.6 + 0.01 - 0.2 =
// 0.41. The right edge then lies at 0.4 and has to reach 1.01, which adds 0.61 and gives 1.02.
test.each<[string, Numbers, Numbers, Parameters<typeof snap>[1]?]>([
  ['what filled the old bleed fills the new one', fullPage, [-0.01, -0.015, 1.02, 1.03]],
  ['an edge on the trim line moves to the end of the bleed', [0.1, 0, 0.2, 0.3], [0.1, -0.015, 0.2, 0.315]],
  ['so does one 0.04 mm inside the page', [0.1, 0.0002, 0.2, 0.3], [0.1, -0.015, 0.2, 0.3148]],
  ['but not one 0.06 mm inside', [0.1, 0.0003, 0.2, 0.3], [0.1, 0.0003, 0.2, 0.3]],
  ['a turned component stays', fullPage, fullPage, { rotation: 5 }],
  ['words stay, which cover nothing there', fullPage, fullPage, { Kind: VarnelLabelData }],
  ['a component that is new stays', fullPage, fullPage, { isKnown: false }],
  ['without bleed only the trim line counts', [0, -0.015, 1, 0.5], [0, -0.015, 1, 0.5], { bleed: 0 }],
  ['beside a chosen edge, what ends with the front stays there', [0, 0, 1, 1], [0, 0, 1, 1], { isEdgeChosen: true }],
  [
    'and only the side that goes over the edge reaches its end',
    [-0.015, 0, 1.015, 1],
    [-0.01, 0, 1.01, 1],
    { isEdgeChosen: true },
  ],
  [
    'also where the bleed box measures it',
    [0, 3 / 206, 203 / 206, 200 / 206],
    [-0.01, 0, 1.01, 1],
    { isEdgeChosen: true, coordinateType: 'bleedBox' },
  ],
  // A step before gave the component its old proportions back.
  ['the old place decides, the new one is moved', fullPage, [-0.01, -0.015, 1.02, 1.03], { now: [0.2, 0, 0.6, 1] }],
])('%s', (_, rect, expected, options) => {
  expect(snap(rect, options)).toEqual(close(expected));
});

// The empty array makes both destructured edges undefined for a caller, instead of giving numbers
// based on a missing box.
test('without one of the boxes there are no edges', () => {
  const box = new Rect(0, 0, 1, 1);
  expect(AutoScaleToBleedboxUtils.calculatePreviousAndCurrentWorkspaceDimensions(box, box, null, box)).toEqual([]);
});
