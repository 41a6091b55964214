import { describe, expect, test } from 'vitest';
import { AFRect } from '@/engine/base/AFRect';
import { ProductType } from '@/engine/constants/ProductType';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ContentImageInfo } from '@/engine/smart/records/ContentImageInfo';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import { DynamicLayoutGenerator } from './DynamicLayoutGenerator';
import { LayoutErrorCalculator } from './LayoutErrorCalculator';
import { LayoutErrorCalculatorWeights } from './LayoutErrorCalculatorWeights';
import {
  LayoutDPIWarningErrorCalculator,
  LayoutPhotosOrderErrorCalculator,
  LayoutRatioFitErrorCalculator,
  RepeatedLayoutErrorCalculator,
} from './layoutErrors';
import { PhotoDPILevel, PhotoDPIUtil } from './PhotoDPIUtil';
import { SmartDynamicLayoutGenerator } from './SmartDynamicLayoutGenerator';

function createPhoto(id: string, width = 3000, height = 2000): ClusterBuildPhoto {
  return { id, name: '', size: { width, height }, seqIdx: 0, score: 0 };
}

function createSlot(fields: Partial<ContentImageInfo>): ContentImageInfo {
  return {
    id: 'slot',
    x: 0,
    y: 0,
    relativeWidth: 0.5,
    relativeHeight: 0.5,
    widthInMM: 100,
    heightInMM: 100,
    rotation: 0,
    ...fields,
  };
}

const blockWorkspace = sampleWorkspace({ width: 200, height: 200 }, { photoDpiWarning: 150, photoDpiError: 100 });
const coverWorkspace = sampleWorkspace({ width: 200, height: 200 });
const segments = sampleSegments({ blockWorkspace, coverWorkspace }, { slideCount: 3 });

describe('the resolution of a photo', () => {
  test.each([
    [99.9, PhotoDPILevel.VERY_LOW],
    [100, PhotoDPILevel.LOW],
    [149.9, PhotoDPILevel.LOW],
    [150, PhotoDPILevel.HIGH],
    [0, PhotoDPILevel.HIGH],
    [null, PhotoDPILevel.HIGH],
  ])('of %d dpi is %s', (resolution, level) => {
    expect(PhotoDPIUtil.getDPIBySlide(resolution, 1, segments)).toBe(level);
    expect(PhotoDPIUtil.getDPILevel(resolution, { errorLevel: null })).toBe(PhotoDPILevel.HIGH);
  });

  test('counts the pixels that the slot shows, of a photo on its side too', () => {
    const workspace = sampleWorkspace({ width: 254, height: 254 });
    const canvas = sampleSegments({ workspace }, { productType: ProductType.CANVAS });
    const slot = Object.assign(new ContentImageData(), { width: 1, height: 0.25, imageRect: new AFRect(0, 0, 1, 0.5) });
    canvas.presentation.slides.get(0)!.components.push(slot);
    expect(PhotoDPIUtil.getDpiOfImage(slot, { width: 3000, height: 2000 }, canvas)).toBeCloseTo(300);
    expect(PhotoDPIUtil.getDpiOfImage(slot, { width: 2000, height: 3000 }, canvas)).toBeCloseTo(300);
    slot.imageRect = new AFRect(0, 0, 0, 1);
    expect(PhotoDPIUtil.getDpiOfImage(slot, { width: 3000, height: 2000 }, canvas)).toBe(1);
    expect(PhotoDPIUtil.getDpiOfImage(slot, null, canvas)).toBeNull();
  });
});

describe('a layout', () => {
  test('is the worse, the later it was used', () => {
    const used = ['a', 'b', 'a', 'c'];
    const rate = (id: string, excluded: string | null = null) =>
      RepeatedLayoutErrorCalculator.calculateError(id, used, excluded);
    expect(['x', 'c', 'a', 'b'].map((id) => rate(id))).toEqual([0, 1, 1 / 2, 1 / 3]);
    expect([rate('c', 'x'), rate('x', 'x')]).toEqual([1 / 2, 1]);
  });

  test('should crop little', () => {
    const slots = [createSlot({ widthInMM: 150 }), createSlot({})];
    const photos = [createPhoto('a'), createPhoto('b')];
    expect(LayoutRatioFitErrorCalculator.calculateError(slots, photos, [0, 1])).toBeCloseTo(1 / 9);
  });

  test('should show photos in their order', () => {
    const row = [0.7, 0.4, 0.1].map((x) => createSlot({ x }));
    expect(LayoutPhotosOrderErrorCalculator.calculateError([0, 1, 2], row)).toBeCloseTo(2 / 3);
    const column = [createSlot({ x: 0.5, y: 0.1 }), createSlot({ x: 0, y: 0.1000001 })];
    expect(LayoutPhotosOrderErrorCalculator.calculateError([0, 1], column)).toBe(0);
  });

  test('should print its photos well by the limits of the block', () => {
    const slot = createSlot({ widthInMM: 50.8, heightInMM: 25.4 });
    const rate = (width: number) =>
      LayoutDPIWarningErrorCalculator.calculateError([slot], [createPhoto('a', width, width / 1.5)], [0], segments);
    expect([600, 280, 180].map(rate)).toEqual([0, 1, 2]);
  });

  test('has the weighted sum of its errors', () => {
    const weights = new LayoutErrorCalculatorWeights({ weightForAreaCoverage: 3, weightForRatioFit: 1 });
    const calculator = new LayoutErrorCalculator(weights);
    const layout = { assetId: 'a', contentImagesInfo: [createSlot({ relativeWidth: 1, relativeHeight: 0.9 })] };
    const rate = () => calculator.calculateError(layout, [createPhoto('a', 3000, 3000)], [0], null, segments);
    expect(rate()).toBeCloseTo(0.3 + 0.01);
    calculator.addUsedLayoutAssetId('a');
    expect(rate()).toBeCloseTo(1.31);
  });
});

describe('a request for collages', () => {
  const page = { width: 1000, height: 800 };
  const options: PhotoCollageOptions = {
    boundingRectSizePx: page,
    paddingPx: 10,
    marginPx: 50,
    projectDPI: 300,
    slideId: 'slide',
    imagesRotationInfo: null,
    labelsInfoFromTheme: [],
    workspaceSizePx: page,
    hasVarnelLabel: false,
  };
  const createPhotos = (count: number) =>
    Array.from({ length: count }, (_, index) => createPhoto(`p${index}`, index % 3 ? 3000 : 2000, 2500));

  test('counts what is cropped and what stays empty', () => {
    const slot = createSlot({ relativeWidth: 0.8, relativeHeight: 0.9 });
    const layout = {
      layoutInfo: { contentImagesInfo: [slot] },
      componentsMap: new Map([['slot', 'a']]),
    } as unknown as PhotoCollageLayoutInfo;
    const error = new DynamicLayoutGenerator().calculateLayoutTotalError([createPhoto('a', 4, 3)], layout, options);
    expect(error).toBeCloseTo(0.4534, 4);
  });

  test.each([1, 2, 5, 8, 12])('for %d photos brings different ones, the best first, with all photos', (count) => {
    const generator = new SmartDynamicLayoutGenerator().getLayoutGenerator();
    const layouts = generator.generateBestLayouts(createPhotos(count), options, 10);
    expect(layouts.length).toBeGreaterThan(0);
    expect(layouts.length).toBeLessThanOrEqual(10);
    expect(new Set(layouts.map(({ layoutInfo }) => layoutInfo.assetId)).size).toBe(layouts.length);
    const scores = layouts.map(({ layoutScore }) => layoutScore);
    expect(scores).toEqual(scores.toSorted((a, b) => a - b));
    for (const { layoutInfo, componentsMap } of layouts) {
      expect(layoutInfo.components.map(({ id }) => componentsMap.get(id))).toEqual(
        createPhotos(count).map(({ id }) => id),
      );
    }
  });

  test('gives up the gaps before it leaves photos out', () => {
    const generator = new SmartDynamicLayoutGenerator().getLayoutGenerator();
    const [layout] = generator.generateBestLayouts(createPhotos(6), { ...options, paddingPx: 300 });
    expect(layout!.layoutInfo.components).toHaveLength(6);
    expect(layout!.layoutInfo.components.every(({ width, height }) => width > 0 && height > 0)).toBe(true);
    expect(generator.generateBestLayouts([], options)).toEqual([]);
  });
});
