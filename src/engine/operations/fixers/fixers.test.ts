/*
 * Tests the fixers and the logger of duplicated component ids on small documents built in memory.
 * Most cases damage a sample document, run a fixer on it through a new PresentationFixer, and then
 * compare the document or the summary. Cases that need fonts or pictures replace the shared
 * SM.assets with a model of their own.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { AFSize } from '@/engine/base/AFSize';
import { TransformData } from '@/engine/base/TransformData';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ClipartData } from '@/engine/model/document/ClipartData';
import type { CompData } from '@/engine/model/document/CompData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { FontAssetData } from '@/engine/model/project/FontAssetData';
import { ImageAssetData } from '@/engine/model/project/ImageAssetData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { SM } from '@/engine/settings/SM';
import { BasePresentationFixer } from './BasePresentationFixer';
import { DetailedFixingErrors, FixingErrorType } from './DetailedFixingErrors';
import { DuplicatedCompIdsLogger } from './DuplicatedCompIdsLogger';
import type { FixerResult } from './FixingSummary';
import { LostBackgroundCropFixer } from './LostBackgroundCropFixer';
import { NotAvailableFontFixer } from './NotAvailableFontFixer';
import { PresentationFixerInitializer } from './PresentationFixer';
import { RemoveComponentOnEndPapersFixer } from './RemoveComponentOnEndPapersFixer';
import { SlideCopiesParamFixer } from './SlideCopiesParamFixer';

// Silences the log and lets a test count its calls. The void matters: Vitest takes a function
// returned from beforeEach for a clean-up, and the spy is a function.
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));
afterEach(() => void vi.restoreAllMocks());

const run = (fixers: BasePresentationFixer[], segments: EditorSegments) =>
  PresentationFixerInitializer().run(fixers, {}, segments);

describe('end papers', () => {
  /** A book of three spreads, each with a clipart left, right and across the fold, and a picture behind either half. */
  function book(blockFields: { endPaper?: boolean; splitType?: WorkspaceSplit }): EditorSegments {
    // The fields of the case come last, so { endPaper: false } replaces the true before it and
    // keeps the split.
    const split = { splitType: WorkspaceSplit.HORIZONTAL, endPaper: true, ...blockFields };
    const segments = sampleSegments(
      { blockWorkspace: sampleWorkspace({ width: 100, height: 100 }, split) },
      { slideCount: 3, pagesPerSlide: 2 },
    );
    for (const { id, components, background } of segments.presentation.slides) {
      // With this off, each half shows its own picture, so clearing one half can be told from
      // clearing the other.
      background.applyPrimaryBackgroundToFullPage = false;
      for (const image of background.getAllBackgroundImages()) image.fileData = new FileData('sand', 'background');
      // At a width of 0.2 the cliparts reach from 0.1 to 0.3, from 0.7 to 0.9 and from 0.4 to 0.6.
      // Only the last one crosses the fold at 0.5.
      for (const [place, x] of Object.entries({ left: 0.1, right: 0.7, across: 0.4 })) {
        const transform = new TransformData();
        // The id ends in the place, as in 'slide0-left', and whatIsLeft reads it back from there.
        const fields = { id: `${id}-${place}`, x, y: 0.1, width: 0.2, height: 0.2, transform };
        const component = Object.assign(new ClipartData(), fields);
        components.push(component);
        // The fixer removes components by id, so they are entered in the map as well as in the
        // slide's list.
        segments.presentation.allCompData.set(component.id, component);
      }
    }
    return segments;
  }

  // Sums up each slide in a string such as 'right across secondary'. A background without a file
  // gives null, which the filter drops.
  const whatIsLeft = ({ presentation }: EditorSegments) =>
    presentation.slides.map(({ components, background: { primary, secondary } }) =>
      [
        ...components.map(({ id }) => id.split('-')[1]),
        primary.fileData && 'primary',
        secondary.fileData && 'secondary',
      ]
        .filter(Boolean)
        .join(' '),
    );
  const whole = 'left right across primary secondary';

  test('the halves that are glued to the cover are cleared, what reaches out of them stays', () => {
    const segments = book({});
    run([new RemoveComponentOnEndPapersFixer(segments.presentation.slides.toArray())], segments);
    // The first slide loses its left clipart and primary picture, the last its right clipart and
    // secondary picture. The spread between them keeps everything.
    expect(whatIsLeft(segments)).toEqual(['right across secondary', whole, 'left across primary']);
  });

  test('a picture that covers the whole spread stays on the page beside the end paper', () => {
    const segments = book({});
    // The primary picture of the first slide now lies behind its right half too, so the fixer may
    // not take its file away.
    for (const { background } of segments.presentation.slides) background.applyPrimaryBackgroundToFullPage = true;
    run([new RemoveComponentOnEndPapersFixer(segments.presentation.slides.toArray())], segments);
    expect(segments.presentation.slides.map(({ background }) => background.primary.fileData?.id)).toEqual(
      Array(3).fill('sand'),
    );
  });

  test('what the customer may not remove stays', () => {
    const segments = book({});
    // This is the left clipart, since book adds it first. It lies wholly in the glued half and
    // would otherwise be removed.
    const protectedComponent = segments.presentation.slides.get(0)!.components.get(0)!;
    protectedComponent.transform!.canBeRemoved = false;
    run([new RemoveComponentOnEndPapersFixer(segments.presentation.slides.toArray())], segments);
    // The protection holds for the component alone: the primary picture behind it is still
    // cleared.
    expect(whatIsLeft(segments)[0]).toBe('left right across secondary');
  });

  // Each case changes one field of the block, which is enough to leave it without end papers; %j
  // prints that field in the test's title.
  test.each([{ endPaper: false }, { splitType: WorkspaceSplit.JOINED }])('a block with %j has none', (fields) => {
    const segments = book(fields);
    run([new RemoveComponentOnEndPapersFixer(segments.presentation.slides.toArray())], segments);
    expect(whatIsLeft(segments)).toEqual([whole, whole, whole]);
  });
});

test('a slide that nobody orders is ordered once', () => {
  const segments = sampleSegments({}, { slideCount: 2 });
  const { slideCopiesAF } = segments.project.params.get(0)!;
  // Now slide0 is ordered three times and slide1 not at all, so there is just one slide to enter.
  slideCopiesAF.push(new SlideCopyData('slide0', 3));
  // A new fixer is made for each call, because a used one would still hold the item it mended and
  // report it again.
  const fix = () => run([new SlideCopiesParamFixer()], segments).getFixersResults()[0]!.result;
  // The calls run from left to right on the same document, so the second one meets what the first
  // has mended.
  expect([fix(), fix()]).toEqual(['fixedAutomatically', 'nothingToDo']);
  // The existing quantity of 3 is untouched, and the missing slide is added behind it with 1.
  expect(slideCopiesAF.map(({ slideId, quantity }) => [slideId, quantity])).toEqual([
    ['slide0', 3],
    ['slide1', 1],
  ]);
});

test('words in a font that the app lacks are kept', () => {
  SM.assets = new AssetsModel();
  // Lato is the only font of the app here, so Bahiana counts as missing.
  SM.assets.font.push(Object.assign(new FontAssetData(), { displayFontFamily: 'Lato' }));
  const segments = sampleSegments({});
  const label = Object.assign(new VarnelLabelData(), { font: 'Bahiana', text: 'Kocham Cię', promptText: 'Tekst' });
  // The second label uses the available font and must not turn up in the message.
  segments.presentation.slides.get(0)!.components.push(label, Object.assign(new VarnelLabelData(), { font: 'Lato' }));
  // A missing font is logged but not recorded as mended or critical, hence this result.
  expect(run([new NotAvailableFontFixer()], segments).getFixersResults()[0]!.result).toBe('nothingToDo');
  expect(label).toMatchObject({ font: 'Bahiana', text: 'Kocham Cię', promptText: 'Tekst' });
  expect(console.log).toHaveBeenCalledExactlyOnceWith('texts use fonts that are not available\nBahiana');
});

test('a background that lost its crop is cropped anew, about its middle', () => {
  SM.assets = new AssetsModel();
  const originalImageSize = new AFSize(2000, 1000);
  // The id matches that of the file below, which ties the picture to its size of 2000 × 1000,
  // twice as wide as high.
  SM.assets.background.push(Object.assign(new ImageAssetData(), { id: 'sand', originalImageSize }));
  const segments = sampleSegments({ blockWorkspace: sampleWorkspace({ width: 100, height: 100 }) });
  const { primary, secondary } = segments.presentation.slides.get(0)!.background;
  // Null stands for the lost numbers; the fixer treats it as not finite.
  const noCrop = { x: null, y: null, width: null, height: null };
  // Both halves get the same picture, but only the primary one loses its crop afterwards, so the
  // secondary one shows what a sound crop goes through.
  for (const image of [primary, secondary]) {
    Object.assign(image, { width: 1, height: 1, fileData: new FileData('sand', 'background') });
    Object.assign(image.positioningData!, { horizontalAlign: 'none', verticalAlign: 'none' });
  }
  Object.assign(primary.imageRect, noCrop);
  run([new LostBackgroundCropFixer()], segments);
  // A square page shows the full height of a 2:1 picture but only half its width. The other half
  // is split between both sides, which puts x at 0.5 / 2 = 0.25.
  expect(primary.imageRect).toMatchObject({ x: 0.25, y: 0, width: 0.5, height: 1 });
  expect(secondary.imageRect).toMatchObject({ x: 0, y: 0, width: 1, height: 1 });
});

test('critical errors are told with their own details only', () => {
  // Records one critical item for each given text, so a case can decide how many errors a fixer
  // finds.
  class StretchFinder extends BasePresentationFixer {
    override fixingErrorType: FixingErrorType = FixingErrorType.STRETCHED_IMAGES;
    constructor(private readonly found: string[]) {
      super();
    }
    fix(): FixerResult {
      for (const details of this.found) this.addToCriticalItems({ details });
      return this.getResultToReturn();
    }
  }
  // A copy of the shared table from before the run, to prove at the end that the details were not
  // written into its entries.
  const table = structuredClone(DetailedFixingErrors);
  const summary = run(
    [new StretchFinder(['a', 'b']), new StretchFinder([]), new StretchFinder(['c'])],
    sampleSegments({}),
  );
  const intro = 'Some images are stretched.\nContent Image ID / File ID / Height stretched by';
  expect(summary.doesCriticalErrorsFound()).toBe(true);
  // Three fixers give two messages: 'a' and 'b' are joined under one heading, the fixer without
  // finds is left out, and 'c' doesn't inherit the details of the first.
  expect(summary.getDetailedCriticalFixingErrors().map(({ message }) => message)).toEqual([
    `${intro}\na\nb`,
    `${intro}\nc`,
  ]);
  expect(structuredClone(DetailedFixingErrors)).toEqual(table);
  // The cast lets in a type that the table lacks, so the entry for UNKNOWN is used. With empty
  // details no further line is added to its message.
  expect(summary.getError('hologram' as FixingErrorType, '').getErrorAsString()).toBe(
    'unknown \nUnknown error occurred.',
  );
});

test('ids that occur twice are reported with the slide that had them first', () => {
  const events: unknown[] = [];
  // Catches the events instead of handling them and keeps only their text.
  vi.spyOn(YolEditorEventLogger, 'handleEvent').mockImplementation(({ event }) => void events.push(event));
  const segments = sampleSegments({}, { slideCount: 3 });
  const add = (index: number, id: string) =>
    segments.presentation.slides.get(index)!.components.push(Object.assign(new ClipartData() as CompData, { id }));
  const log = () => new DuplicatedCompIdsLogger({ loggerString: 'open' }, segments).log();
  // One component with this id is no duplicate yet, so the first run must send no event, not even
  // an empty report.
  add(0, 'a');
  log();
  expect(events).toEqual([]);
  add(2, 'a');
  add(2, 'b');
  add(2, 'a');
  // Slide 2 now holds 'a', 'b' and 'a'. Both of its 'a' point back to slide 0, while 'b' is met
  // for the first time and isn't mentioned.
  log();
  const line = 'type: clipart, id: a - original comp is on slideIdx: 0\n';
  expect(events).toEqual([`logger: open\nfound duplicated comps on slideIdx: 2\n${line}${line}`]);
});
