/*
 * Checks collages from the tree code up to the finished layouts of the generators. The first tests
 * use fixed trees and exact numbers, while others run random trees and check rules that must hold
 * for any of them. Pages, photos and options are shared, and a test that needs something else
 * spreads a copy. Tests that need the same draws each time put a seeded source in place of chance.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { randomSource } from '@/engine/base/randomSource';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { LayoutLabelInfo } from '@/engine/smart/records/LayoutLabelInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import { FitPhotoCollage } from './FitPhotoCollage';
import { FitPhotoCollageLayoutGenerator } from './FitPhotoCollageLayoutGenerator';
import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import { GenerateRotatedPhotoCollageStrategy } from './GenerateRotatedPhotoCollageStrategy';
import { GenerateSquarePhotoCollageStrategy } from './GenerateSquarePhotoCollageStrategy';
import type { PhotoCollageSettings } from './PhotoCollage';
import { PhotoCollageInputPhotosBuilder } from './PhotoCollageInputPhotosBuilder';
import { PhotoCollageToLayoutInfoConverter } from './PhotoCollageToLayoutInfoConverter';
import { PhotoCollageTreeGenerator } from './PhotoCollageTreeGenerator';
import { RotatedPhotoCollageLayoutGenerator } from './RotatedPhotoCollageLayoutGenerator';
import { SignaturedPhotoCollage } from './SignaturedPhotoCollage';
import { SignaturedPhotoCollageLayoutGenerator } from './SignaturedPhotoCollageLayoutGenerator';
import { SquarePhotoCollageLayoutGenerator } from './SquarePhotoCollageLayoutGenerator';
import { getTreeCode } from './TreeBasedPhotoCollageUtils';

// Without this, the seeded source of one test would stay in place for those after it.
afterEach(() => vi.restoreAllMocks());

/** The draws that follow are the same each time. */
function repeatChance(): void {
  let seed = 1;
  // The seed stays between 1 and 2147483646, so a draw is above 0 and below 1. The product stays
  // below 2 to the power of 53 and is therefore exact.
  vi.spyOn(randomSource, 'random').mockImplementation(() => (seed = (seed * 16807) % 2147483647) / 2147483647);
}

/**
 * The ids follow the order of the photos, which lets tests check the reading order by id.
 */
function createPhotos(count: number, size = { width: 3000, height: 2000 }): ClusterBuildPhoto[] {
  return Array.from({ length: count }, (_, seqIdx) => ({ id: `p${seqIdx}`, name: '', size, seqIdx, score: 0 }));
}

/**
 * The cast allows a label with just the fields these tests rely on.
 */
const labelInfo = { renderedLabelHeightPx: 100, labelHeightRelatedWithFontSize: 0.1 } as LayoutLabelInfo;

const page = { width: 1000, height: 800 };
/**
 * By default there is no rotation info and no label, so the generators for tilted photos and
 * captions offer nothing until a test adds them.
 */
const options: PhotoCollageOptions = {
  boundingRectSizePx: page,
  paddingPx: 10,
  marginPx: 20,
  projectDPI: 300,
  slideId: 'slide',
  imagesRotationInfo: null,
  labelsInfoFromTheme: [],
  workspaceSizePx: page,
  hasVarnelLabel: false,
};

const inputPhotos = (count: number) => new PhotoCollageInputPhotosBuilder(createPhotos(count)).getInputPhotos();

/**
 * With no padding a photo's rectangle is its whole cell, which keeps sums of areas simple.
 */
const settings: PhotoCollageSettings = { boundingRectSize: page, margin: 0, padding: 0 };
const tree = (code: string) => PhotoCollageTreeGenerator.createFromString(code);

// "VPN" and "VNP" differ only in the side of the missing child, so a reader or writer that dropped
// the side would fail.
test.each(['HPP', 'VPN', 'VNP', 'VVPPVPN', 'HHPNVPP', 'VHPPHPP'])('the tree %s is written as it was read', (code) => {
  expect(getTreeCode(tree(code)[0]!)).toBe(code);
});

test('a fit collage is centred, with one padding round each photo', () => {
  const rectangle = { ...settings, boundingRectSize: { width: 1000, height: 600 }, padding: 10 };
  const collage = new FitPhotoCollage(inputPhotos(2), rectangle, tree('VPP'));
  const { photos } = collage.getLayout();
  // The cells are 500 wide, and 10 comes off on either side. They are about 334.44 high, so
  // centring in 600 gives 132.78, rounded to 133, and the padding makes it 143.
  expect(photos.map(({ rect }) => [rect.x, rect.y, rect.width])).toEqual([
    [10, 143, 480],
    [510, 143, 480],
  ]);
  expect(photos[0]!.rect.height).toBeCloseTo(314.44, 2);

  const { layoutInfo, componentsMap } = PhotoCollageToLayoutInfoConverter.convert(collage, 300);
  expect(layoutInfo.assetId).toBe('FitPhotoCollage-for-2-VPP');
  const [first] = layoutInfo.contentImagesInfo;
  // Shares are of the rectangle: 10 / 1000 and 480 / 1000. At 300 pixels per inch, 480 pixels are
  // 1.6 inches, or 40.64 mm.
  expect(first).toMatchObject({ x: 0.01, relativeWidth: 0.48, widthInMM: 40.64, rotation: 0 });
  // 314.44 / 600.
  expect(first!.relativeHeight).toBeCloseTo(0.5241, 4);
  expect(componentsMap.get(first!.id)).toBe('p0');
});

test('random trees hold every photo once, in reading order, without overlaps', () => {
  for (let count = 1; count <= 12; count += 1) {
    const photos = inputPhotos(count);
    for (let run = 0; run < 5; run += 1) {
      const collage = new FitPhotoCollage(photos, settings);
      // Splitting at each "P" gives one piece more than there are photos: "VPP" falls into three.
      expect(getTreeCode(collage.getTreeRoot()).split('P')).toHaveLength(count + 1);
      const { photos: boxes } = collage.getLayout();
      expect(boxes.map(({ photoId }) => photoId)).toEqual(photos.map(({ id }) => id));
      const area = boxes.reduce((sum, { rect }) => sum + rect.width * rect.height, 0);
      const root = collage.getTreeRoot();
      // The cells must fill the root exactly. An overlap would make the sum too large, a hole too
      // small.
      expect(area).toBeCloseTo(root.width * root.height, 3);
      for (const { rect } of boxes) {
        // One pixel of tolerance, because centring rounds the offset to whole pixels and can push
        // a cell slightly over the edge.
        expect(Math.min(rect.x, rect.y)).toBeGreaterThan(-1);
        expect(rect.x + rect.width).toBeLessThan(page.width + 1);
        expect(rect.y + rect.height).toBeLessThan(page.height + 1);
      }
    }
  }
});

describe('a tilted photo', () => {
  const strategy = new GenerateRotatedPhotoCollageStrategy();
  const turn = (angle: number, width: number, height: number) =>
    strategy.calculateNewRectForPhotoWithRotation(angle, { x: 0, y: 0, width, height });

  test('touches all sides of its cell', () => {
    // The turned square must span 100, so its side is 100 / (cos 5° + sin 5°) = 92.306. Half of
    // what is left over, 3.847, is its offset, whichever way it turns.
    expect(turn(5, 100, 100)!.width).toBeCloseTo(92.306, 3);
    expect(turn(-5, 100, 100)!.x).toBeCloseTo(3.847, 3);
    // Both spans must fit: w cos 10° + h sin 10° = 200 and w sin 10° + h cos 10° = 100. Solved for
    // w and h, that gives 191.123 and 67.843.
    const { width, height } = turn(10, 200, 100)!;
    expect([width, height].map((side) => side.toFixed(3))).toEqual(['191.123', '67.843']);
  });

  // At 30 degrees the height that solves the two equations would be negative, about -26.8. At 45
  // degrees they have no single solution, so no one size touches all sides.
  test.each([
    [30, 200, 100],
    [45, 100, 100],
    [45, 200, 100],
  ])('stays upright at %d degrees in a cell of %d × %d', (angle, width, height) => {
    expect(turn(angle, width, height)).toBeNull();
    const photos = inputPhotos(1).map((photo) => ({ ...photo, width, height, applyRotationValueToFinalPhoto: angle }));
    // The cell is as large as the photo, so a photo that stays upright must fill it from corner to
    // corner.
    const collage = new FitPhotoCollage(photos, {
      ...settings,
      boundingRectSize: { width, height },
      collageGeneratingStrategy: strategy,
    });
    expect(collage.getLayout().photos[0]).toMatchObject({ rotation: 0, rect: { x: 0, y: 0, width, height } });
  });

  test('turns by whole degrees up to what the designer did, and by none', () => {
    const info = { rotations: [3], ratioOfCompsWithRotationsToCompsWithout: 0.5, maxRotation: 3 };
    const angles = new Set<number | undefined>();
    for (let run = 0; run < 100; run += 1) {
      const photos = new PhotoCollageInputPhotosBuilder(createPhotos(4), info)
        .applyRotationToRandomSelectedPhotos()
        .getInputPhotos();
      const marks = photos.map((photo) => photo.applyRotationValueToFinalPhoto);
      // Exactly two of the four photos must be tilted in each run. Boolean drops a tilt of 0 too,
      // so a photo marked with 0 would make the count too low.
      expect(marks.filter(Boolean)).toHaveLength(2);
      marks.forEach((mark) => angles.add(mark));
    }
    // The 200 tilts must cover all six angles. Undefined comes from the photos left alone, and 0
    // may not turn up.
    expect(angles).toEqual(new Set([-3, -2, -1, 1, 2, 3, undefined]));
  });
});

test('a caption stands two gaps below the lowest photo', () => {
  const withCaption = { ...settings, margin: 50, padding: 10, labelInfo };
  const collage = new SignaturedPhotoCollage(inputPhotos(2), withCaption, tree('VPP'));
  // The outer "V" is the new root, "VPP" the photos, and "VNN" the caption, a node with neither
  // photo nor children.
  expect(collage.getLayoutId()).toBe('SignaturedPhotoCollage-for-2-VVPPVNN');
  const { photos, labels } = collage.getLayout();
  const { rect } = labels[0]!;
  // The margin and the padding make 60. The width is 1000 - 2 × 50 - 2 × 10, the height 100 - 2 ×
  // 10.
  expect([rect.x, rect.width, rect.height]).toEqual([60, 880, 80]);
  // One padding below the photo, two between the cells and one above the caption's box make 40.
  expect(rect.y - photos[0]!.rect.y - photos[0]!.rect.height).toBeCloseTo(40);
});

test('a caption below photos that reach down to it ends with the page', () => {
  // The stacked photos end near 700, and two paddings more would be 720. The caption's cell may
  // start no lower than 800 - 100 - 10 = 690, so its box starts at 700.
  const collage = new SignaturedPhotoCollage(inputPhotos(2), { ...settings, padding: 10, labelInfo }, tree('HPP'));
  const { photos, labels } = collage.getLayout();
  expect(labels[0]!.rect.y + labelInfo.renderedLabelHeightPx).toBe(page.height);
  expect(labels[0]!.rect.y).toBeGreaterThan(photos[1]!.rect.y + photos[1]!.rect.height);
});

describe('a generator', () => {
  const fit = new FitPhotoCollageLayoutGenerator();
  const square = new SquarePhotoCollageLayoutGenerator();
  const signatured = new SignaturedPhotoCollageLayoutGenerator();
  const rotated = new RotatedPhotoCollageLayoutGenerator();
  const withLabels = { ...options, labelsInfoFromTheme: [labelInfo] };
  const imagesRotationInfo = { rotations: [5], ratioOfCompsWithRotationsToCompsWithout: 1, maxRotation: 5 };

  test('offers each shape once', () => {
    // Five are asked for, but two photos can only stand side by side or one above the other. The
    // ids are sorted below because the order of the answers is not part of the check.
    const ids = fit
      .getSomeGoodPhotoCollagesWithInfo(createPhotos(2), 5, options)
      .map(({ layoutInfo }) => layoutInfo.assetId);
    expect(ids.sort()).toEqual(['FitPhotoCollage-for-2-HPP', 'FitPhotoCollage-for-2-VPP']);
  });

  test('makes at least one photo square', () => {
    // With a single photo, the one made square must be this one.
    const [layout] = square.getSomeGoodPhotoCollagesWithInfo(createPhotos(1), 1, options);
    const { widthInMM, heightInMM } = layout!.layoutInfo.contentImagesInfo[0]!;
    expect(widthInMM).toBeCloseTo(heightInMM);
  });

  test('keeps photos from becoming tiny where it can', () => {
    // Once in fifty times, chance finds fewer shapes for the strip below.
    repeatChance();
    const layouts = fit.getSomeGoodPhotoCollagesWithInfo(createPhotos(6), 10, options);
    expect(layouts).toHaveLength(10);
    const slots = layouts.flatMap(({ layoutInfo }) => layoutInfo.contentImagesInfo);
    for (const { relativeWidth, relativeHeight } of slots) {
      // 160 is a fifth of the page's height. The longer side counts, so a flat, wide photo may
      // pass.
      expect(Math.max(relativeWidth * page.width, relativeHeight * page.height)).toBeGreaterThanOrEqual(160);
    }
    // Here no photo can be as high as a fifth of the page.
    const strip = { ...options, boundingRectSizePx: { width: 300, height: 800 } };
    // All three are still expected, so the lower limit on size must give way where it can't be
    // met.
    expect(fit.getSomeGoodPhotoCollagesWithInfo(createPhotos(12), 3, strip)).toHaveLength(3);
  });

  test('makes no photo narrower than the gap beside it', () => {
    // One photo is 4.5 times as wide as high, next to four of 3 : 2, which tempts the trees into
    // very narrow cells.
    const photos = [...createPhotos(4), ...createPhotos(1, { width: 9000, height: 2000 })];
    const layouts = fit.getSomeGoodPhotoCollagesWithInfo(photos, 10, { ...options, paddingPx: 20 });
    const slots = layouts.flatMap(({ layoutInfo }) => layoutInfo.contentImagesInfo);
    // The loop below would pass on an empty list without checking anything.
    expect(slots.length).toBeGreaterThan(0);
    for (const { relativeWidth, relativeHeight } of slots) {
      // Two neighbours give up 20 each, so the gap is 40. The limit is a hair lower to allow for
      // rounding in the shares.
      expect(Math.min(relativeWidth * page.width, relativeHeight * page.height)).toBeGreaterThanOrEqual(39.999);
    }
  });

  test('offers nothing where gaps leave a photo no room', () => {
    // Each cell loses 600 in width and in height. Two side by side would need over 1200 of 1000,
    // two stacked over 1200 of 800, so any cut leaves some photo without room.
    const narrow = { ...options, paddingPx: 300 };
    expect(fit.getSomeGoodPhotoCollagesWithInfo(createPhotos(4), 5, narrow)).toEqual([]);
  });

  // Each row holds the rest of the title, the generator, its options and the number of collages
  // expected when one is asked for.
  test.each([
    ['captions only in the style of the theme', signatured, options, 0],
    ['captions where there is no text yet', signatured, withLabels, 1],
    ['no second text', signatured, { ...withLabels, hasVarnelLabel: true }, 0],
    ['tilted photos only where the designer tilted some', rotated, options, 0],
    ['tilted photos', rotated, { ...options, imagesRotationInfo }, 1],
  ])('offers %s', (_, generator, request, count) => {
    expect(generator.getSomeGoodPhotoCollagesWithInfo(createPhotos(3), 1, request)).toHaveLength(count);
  });

  test('repeats its choice with the same chance, under new ids', () => {
    const generate = () => {
      // Starting again at the same seed within each call gives both runs the same draws.
      repeatChance();
      return square.getSomeGoodPhotoCollagesWithInfo(createPhotos(7), 5, options).map(({ layoutInfo }) => layoutInfo);
    };
    const [first, second] = [generate(), generate()];
    expect(second.map(({ assetId }) => assetId)).toEqual(first.map(({ assetId }) => assetId));
    // The ids of the slots must differ even so, which means they can't hang on the repeated draws
    // alone.
    expect(second[0]!.contentImagesInfo[0]!.id).not.toBe(first[0]!.contentImagesInfo[0]!.id);
  });
});

test('a strategy says whether it squares photos, through the one that tilts them too', () => {
  const strategies = [new GenerateFitPhotoCollageStrategy(), new GenerateSquarePhotoCollageStrategy()];
  expect(strategies.map(({ squaresPhotos }) => squaresPhotos)).toEqual([false, true]);
  // The tilting strategy must pass on the answer of the one it wraps.
  const tilting = strategies.map((strategy) => new GenerateRotatedPhotoCollageStrategy(strategy));
  expect(tilting.map(({ squaresPhotos }) => squaresPhotos)).toEqual([false, true]);
});
