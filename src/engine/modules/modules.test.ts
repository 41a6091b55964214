import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { Rect } from '@/engine/base/Rect';
import { SG } from '@/engine/base/SG';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductType } from '@/engine/constants/ProductType';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ClipartData } from '@/engine/model/document/ClipartData';
import { EdgeMetricDimensions } from '@/engine/model/document/EdgeMetricDimensions';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { SM } from '@/engine/settings/SM';
import { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { AutoScaleToOldComponentRatioInitializer } from './AutoScaleToOldComponentRatio';
import { TrimOverflowedTextInitializer } from './TrimOverflowedText';

describe('a text that is cut where it does not fit', () => {
  const { presentation } = sampleSegments({}, { slideCount: 2 });
  let label: VarnelLabelData;

  beforeEach(() => {
    SG.trimOverflowedText = TrimOverflowedTextInitializer();
    label = Object.assign(new VarnelLabelData(), { trimOverflowedText: true, width: 0.5, height: 0.5, fontSize: 12 });
    presentation.slides.get(0)!.components.push(label);
    presentation.allCompData.set(label.id, label);
    presentation.selectedSlideId = 'slide0';
  });
  afterEach(() => delete SG.trimOverflowedText);

  const resize = () => CompGeometryActions.changeSize(label, { width: 0.4, height: 0.5 }, presentation);
  const changeFont = (from: number) =>
    SG.trimOverflowedText?.checkFontSizeAndSetUserHasSeenRenderedText(label.id, from, presentation);

  test('was seen when it changed on the slide that is edited', () => {
    resize();
    expect(label.userHasSeenRenderedText).toBe(true);
    presentation.selectedSlideId = 'slide1';
    changeFont(14);
    expect(label.userHasSeenRenderedText).toBe(false);
  });

  test('counts as before when nothing about it changed', () => {
    const find = vi.spyOn(presentation, 'getSlideWithComp');
    CompGeometryActions.changeSize(label, { width: 0.5, height: 0.5 }, presentation);
    changeFont(12);
    label.trimOverflowedText = false;
    resize();
    expect(label.userHasSeenRenderedText).toBe(false);
    // A resize runs at every frame, and this walks the document.
    expect(find).not.toHaveBeenCalled();
    find.mockRestore();
  });

  test('is left alone once the module is disposed', () => {
    SG.trimOverflowedText!.dispose();
    resize();
    changeFont(14);
    SG.trimOverflowedText!.setUserHasSeenRenderedText(label, true, presentation);
    expect(label.userHasSeenRenderedText).toBe(false);
  });
});

describe('when a page of 200 × 100 mm becomes a square', () => {
  const module = AutoScaleToOldComponentRatioInitializer();
  const events: unknown[] = [];
  let segments: ReturnType<typeof sampleSegments>;
  let clipart: ClipartData;

  beforeEach(() => {
    SM.settings = new VarnelSettings();
    SM.settings.enableAutoScaleToOldComponentRatio = true;
    vi.spyOn(YolEditorEventLogger, 'handleEvent').mockImplementation(({ event, error }) => {
      events.push(event ?? error);
    });
    const workspace = sampleWorkspace({ width: 200, height: 200 });
    segments = sampleSegments({ workspace }, { productType: ProductType.SIMPLE_PRODUCT });
    clipart = Object.assign(new ClipartData(), { x: 0.25, y: 0.25, width: 0.5, height: 0.5 });
    segments.presentation.slides.get(0)!.components.push(clipart);
    module.enableScaling(clipart, segments);
  });
  afterEach(() => {
    vi.restoreAllMocks();
    events.length = 0;
    SM.settings = new VarnelSettings();
  });

  function changePage(oldHeight = 100, leaveOnFurtherScalingAttempts = false): number[] {
    module.scaleSlideComponents({
      slide: segments.presentation.slides.get(0)!,
      newBleedBoxMM: new Rect(0, 0, 200, 200),
      newContentRectMM: new Rect(0, 0, 200, 200),
      oldBleedBoxMM: new Rect(0, 0, 200, oldHeight),
      oldContentRectMM: new Rect(0, 0, 200, oldHeight),
      leaveOnFurtherScalingAttempts,
      appModels: segments,
    });
    return [clipart.x, clipart.y, clipart.width, clipart.height];
  }
  const stretched = [0.25, 0.25, 0.5, 0.5];

  test('a flagged component keeps its proportions, once', () => {
    expect(changePage()).toEqual([0.25, 0.375, 0.5, 0.25]);
    expect(events).toEqual(['AutoScale to old component ratio was applied']);
    expect(changePage(50)).toEqual([0.25, 0.375, 0.5, 0.25]);
  });

  test('on a page that was higher it becomes narrower', () => {
    expect(changePage(400)).toEqual([0.375, 0.25, 0.25, 0.5]);
  });

  test('it keeps them at every change when asked to', () => {
    changePage(100, true);
    // 100 × 50 mm now, and 100 × 25 mm on the old page.
    expect(changePage(100, true)).toEqual([0.25, 0.4375, 0.5, 0.125]);
  });

  test('a change that keeps the proportions of the page uses the flag up', () => {
    expect(changePage(200)).toEqual(stretched);
    expect(clipart.scaleToOldRatio).toBe(false);
  });

  test.each<[string, () => void]>([
    ['the setting is off', () => void (SM.settings.enableAutoScaleToOldComponentRatio = false)],
    ['the product is prints', () => void (segments.productFamily.productType = ProductType.PRINTS)],
    ['edges place the component', () => void (clipart.edgeDimensions = new EdgeMetricDimensions())],
    ['edges have placed the component', () => void (clipart.metricPositioningWasApplied = true)],
    ['it has no flag', () => module.disableScaling(clipart)],
  ])('it is stretched when %s', (_, arrange) => {
    arrange();
    expect(changePage()).toEqual(stretched);
    expect(events).toEqual([]);
  });

  test('a failure is reported and goes no further', () => {
    const disposed = AutoScaleToOldComponentRatioInitializer();
    disposed.dispose();
    disposed.scaleSlideComponents({ slide: segments.presentation.slides.get(0)! } as never);
    expect(events).toEqual([expect.any(Error)]);
  });
});
