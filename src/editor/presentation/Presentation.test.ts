/*
 * Runs the presentation of a print order or a photobook in a sample editor, and checks what each
 * step leaves in its slides, its document and the stored projects. `createDocument` turns lists of
 * photo names into slides, `open` builds the project and the presentation round them, and `show`
 * reads the names back in the same shape, so that before and after compare at sight. Toasts go
 * into one shared list and time moves only when a test moves it; both start afresh before each
 * test.
 */
import { runInAction } from 'mobx';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getSegments, type SegmentsSource } from '@/editor/util/getSegments';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { PagesSlideCorrelationsResolver } from '@/engine/geometry/PagesSlideCorrelationsResolver';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { SVGCompData } from '@/engine/model/document/SVGCompData';
import { FileData } from '@/engine/model/project/FileData';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { installTexts } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { Presentation } from './Presentation';
import { sampleEditor, samplePhoto } from './sampleEditor';

const messages: string[] = [];
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
beforeAll(() => installTexts('en', 'quillmere'));
beforeEach(() => {
  // Emptied in place, because the toast host holds on to this very array.
  messages.length = 0;
  // Clearing missing photos waits for a timer, which the tests step through by the millisecond.
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

const { PRINTS, PHOTOBOOK } = ProductType;

/** A filled slot has the photo's name, an empty one none. A slide is named after its place. */
function createDocument(slides: readonly (readonly string[])[]): PresentationModel {
  const document = new PresentationModel();
  slides.forEach((photos, index) => {
    const slide = Object.assign(new SlideData(), { id: `slide${index}` });
    for (const photo of photos) {
      // The prefix "theme" decides the repository, and with it whether the slot counts as filled
      // by the design or by the customer.
      const fileData = photo ? new FileData(photo, photo.startsWith('theme') ? 'themePhoto' : 'userMedia') : null;
      // Each slot covers its whole slide, so on a page of 300 by 200 it has a ratio of 3:2.
      slide.components.push(Object.assign(new ContentImageData(), { width: 1, height: 1, fileData }));
    }
    document.slides.push(slide);
  });
  return document;
}

interface Options {
  readonly productType?: ProductType;
  readonly pages?: Partial<PagesSettings>;
  readonly photosLimits?: { min: number; max: number };
  /** Slide id to copies, for each combination of attributes. */
  readonly copies?: readonly Readonly<Record<string, number>>[];
  /** What is said of the pages inside a book. */
  readonly block?: Partial<Pick<WorkspaceData, 'endPaper' | 'splitType'>>;
}

/** The photos a, b, c … are on the device, and the project knows them by their names. */
function open(slides: readonly (readonly string[])[], options: Options = {}) {
  // Without `copies` there is one combination of attributes that lists no slide.
  const { productType = PHOTOBOOK, pages, photosLimits, copies = [{}], block = {} } = options;
  const workspace = sampleWorkspace({ width: 300, height: 200 });
  const blockWorkspace = sampleWorkspace({ width: 300, height: 200 }, block);
  const pagesSettings = Object.assign(new PagesSettings(), pages);
  // Prints have one workspace for everything; a book has one for its cover and one for the pages
  // inside, and only the latter takes the options of `block`.
  const params = productType === PRINTS ? { workspace } : { coverWorkspace: workspace, blockWorkspace };
  const segments = sampleSegments({ ...params, pagesSettings }, { productType, pagesPerSlide: 2 });
  // Each entry of `copies` needs a parameter set of its own before its quantities can be filled
  // in.
  while (segments.project.params.length < copies.length) {
    segments.project.params.push(Object.assign(new ProjectParamsData(), params));
  }
  copies.forEach((refs, index) => {
    const list = segments.project.params.get(index)!.slideCopiesAF!;
    for (const [id, quantity] of Object.entries(refs)) list.push(new SlideCopyData(id, quantity));
  });
  // Any other name, such as "x" or "gone", stands for a photo that the device doesn't have.
  const photos = ['a', 'b', 'c', 'd', 'e'].map((id) => samplePhoto(id));
  const sample = sampleEditor(segments, { photos, photosLimits });
  // Id and uuid are equal here, so that `show` can give back the names that went in.
  sample.host.projectPhotos.updateFromJSON(photos.map(({ id }) => ({ photoId: id, photoUuid: id })));
  const presentation = new Presentation(createDocument(slides), sample.host);
  const show = () => presentation.slides.map((slide) => slide.imageSlots.map(({ source }) => source?.id ?? ''));
  return { ...sample, presentation, show };
}

// A slide is kept when the same id stands at the same place: slide0 stays the same object though
// its photo changes, while the second gets another id and is replaced. The unsupported global
// component is left out with a warning, yet remains in the document, so that saving doesn't lose
// it.
test('slides that keep their place stay the same, others are built anew', () => {
  const { presentation, show, warnings } = open([['a'], ['b'], ['c']]);
  const [first, second] = presentation.slides;
  const document = createDocument([['d'], ['e']]);
  document.slides.get(1)!.id = 'other';
  document.globalComponents.push(new SVGCompData(), new CalendarCompData());
  presentation.updateFromJSON(document);
  expect(show()).toEqual([['d'], ['e']]);
  expect([presentation.slides[0] === first, presentation.slides[1] === second]).toEqual([true, false]);
  expect(presentation.globalComponents.map(({ type }) => type)).toEqual(['CalendarCompData']);
  expect(warnings).toEqual(['Unsupported global component (type: svgComp)']);
  expect(presentation.toServerJSON()).toBe(document);
  expect(document.globalComponents).toHaveLength(2);
});

// Without the action round the loop, each of the 150 deletions could be stored by itself. The 50
// slides that are left must be numbered from 0 again. Giving a slot another photo doesn't touch
// the list of slides and so stores nothing here.
test('many changes of the slides in one step are kept once, changes inside a slide are not', () => {
  const slides = Array.from({ length: 200 }, () => ['a']);
  const { presentation, stored } = open(slides, { productType: PRINTS });
  presentation.imageSlots[0]!.updateSource('b');
  expect([presentation.isModified, stored.length]).toEqual([false, 0]);
  runInAction(() => {
    for (const { id } of presentation.slides.slice(0, 150)) presentation.deleteSlideById(id);
  });
  expect([presentation.isModified, stored.length]).toEqual([true, 1]);
  expect(stored[0]!.presentation!.slides).toHaveLength(50);
  expect(presentation.slides.map(({ index }) => index)).toEqual(Array.from({ length: 50 }, (_, index) => index));
  presentation.markAsOpened();
  expect(stored).toHaveLength(2);
  // After this the deletion of slide199, which is still there, must not reach the store.
  presentation.dispose();
  presentation.deleteSlideById('slide199');
  expect(stored).toHaveLength(2);
});

// The first call finds nothing reshaped and changes nothing. Then the photo becomes 1000 by 4000,
// a portrait in a 3:2 slot, so it gets one quarter turn and counts as 4000 by 1000. At full height
// the crop is 0.375 wide, which is 1500 by 1000, or 3:2 again.
test('a print whose photo was cropped on the phone takes its new shape, and the crop in hand begins anew', () => {
  const { presentation, host, syncedPhotos, edited } = open([['a'], ['b']], { productType: PRINTS });
  presentation.cropReshapedPhotos();
  expect([presentation.isModified, presentation.imageSlots[0]!.source!.id]).toEqual([false, 'a']);
  syncedPhotos.set('a', samplePhoto('a', [1000, 4000]));
  Object.assign(host.imageEditor, { isImageEditorInUse: true });
  host.projectPhotos.setSelectedImageSlotIndex(0);
  presentation.cropReshapedPhotos();
  const [slot, other] = presentation.imageSlots;
  expect([slot!.imageRotated, slot!.photo?.id, other!.source!.id]).toEqual([1, 'a', 'b']);
  // The photo on the device is still "a", but the project refers to the reshaped one by a new
  // uuid.
  expect(slot!.source!.id).not.toBe('a');
  expect((slot!.imageRect.width * 4000) / (slot!.imageRect.height * 1000)).toBeCloseTo(slot!.ratio, 9);
  expect(edited).toEqual([slot]);
  expect(presentation.isModified).toBe(true);
});

// MobX holds reactions back until the outermost action ends. The deletion happens inside the same
// action as the constructor, so the starting state must be taken during construction for it to
// show up as a change.
test('what follows in the step that opens a presentation is noticed', () => {
  const { host, stored } = open([]);
  runInAction(() => {
    const presentation = new Presentation(createDocument([['a'], ['b'], ['c']]), host);
    presentation.deleteSlideById('slide1', true);
    presentation.markAsOpened();
  });
  expect(stored.map(({ presentation }) => presentation!.slides.length)).toEqual([2, 2]);
});

// A slide that no set lists counts once, hence 2 + 3 + 1 = 6 photos. Once slide1 is gone the
// second set must stay empty, and slide2 is written with its single copy into the first set only.
test('the last deleted print of a format leaves nothing to order in it', () => {
  const copies: Options['copies'] = [{ slide0: 2 }, { slide1: 3 }];
  const { presentation, host } = open([['a'], ['b'], ['c']], { productType: PRINTS, copies });
  expect(presentation.numberOfUsedPhotos).toBe(6);
  presentation.deleteSlideById('slide1');
  expect(host.project!.parameterSets.map(({ slideRefs }) => [...slideRefs])).toEqual([
    [
      ['slide0', 2],
      ['slide2', 1],
    ],
    [],
  ]);
});

// The first slide adds no pages and every further one adds two. Five photos need four slides, as 1
// + 2 + 2 + 1 slots hold six while three slides hold only four. Twenty photos exceed all eight
// slots, so nothing goes. With one photo the minimum decides: six pages need three slides after
// the first.
test.each([
  [5, 4, 4],
  [20, 4, 5],
  [1, 0, 2],
  [1, 6, 4],
])('%i photos and at least %i pages need %i slides', (photoCount, pagesFrom, expected) => {
  const slides = [[''], ['', ''], ['', ''], ['', ''], ['']];
  const { presentation, selection } = open(slides, { pages: { pagesFrom } });
  selection.selectedPhotoIds = Array.from({ length: photoCount }, () => 'a');
  const last = presentation.slides.at(-1);
  presentation.autoSetPagesFromInitialPhotoSelection();
  expect(presentation.slides).toHaveLength(expected);
  // Slides are taken out before the last one, which must survive as the same object.
  expect(presentation.slides.at(-1)).toBe(last);
});

// One photo would fit on the first slide alone. Still slide1 and slide3, the first and the last
// spread inside the book, have to stay, and only slide2 between them goes.
test('a book with end papers keeps the spreads at both ends', () => {
  const { presentation, selection } = open([[''], [''], [''], ['']], {
    block: { endPaper: true, splitType: WorkspaceSplit.HORIZONTAL },
  });
  selection.selectedPhotoIds = ['a'];
  presentation.autoSetPagesFromInitialPhotoSelection();
  expect(presentation.slides.map(({ id }) => id)).toEqual(['slide0', 'slide1', 'slide3']);
});

// The engine's own count is the yardstick, taken for every way of joining pages, so that the
// presentation can't drift away from it.
test.each([true, false])(
  'a book counts the pages that are charged, however they are joined (end papers: %s)',
  (endPaper) => {
    for (const splitType of Object.values(WorkspaceSplit)) {
      const { presentation, host } = open([[''], [''], [''], ['']], { block: { endPaper, splitType } });
      const segments = getSegments({ ...host, presentation } as unknown as SegmentsSource);
      expect(presentation.numberOfPages).toBe(PagesSlideCorrelationsResolver.getCurrentPageCount(segments));
    }
  },
);

// The empty slots number 2 + 1 + 0 + 2 + 2 = 7, so six photos need all five slides. Were theme
// pictures counted as room, fewer slides would seem enough and photos would be left over.
test('places that the theme has filled have no room for photos', () => {
  const slides = [
    ['', ''],
    ['theme', ''],
    ['theme', 'theme'],
    ['', ''],
    ['', ''],
  ];
  const { presentation, selection, show } = open(slides);
  selection.selectedPhotoIds = ['a', 'b', 'c', 'd', 'e', 'a'];
  presentation.autoSetPagesFromInitialPhotoSelection();
  presentation.fillEmptyImageSlotsForSelection();
  expect(show()).toEqual([
    ['a', 'b'],
    ['theme', 'c'],
    ['theme', 'theme'],
    ['d', 'e'],
    ['a', ''],
  ]);
  // Theme pictures aren't counted. "a" is used twice, which makes six used photos but five
  // different ones.
  expect([presentation.numberOfUsedPhotos, presentation.uniquePhotosUsed]).toEqual([6, ['a', 'b', 'c', 'd', 'e']]);
});

// There are three empty slots for five chosen photos: "c", "d" and "e" go in from front to back
// across the slides. The choice is emptied even though "a" and "b" found no place.
test('the chosen photos fill the empty slots in order, and the rest is left out', async () => {
  const { presentation, selection, show, host } = open([['a', ''], [''], ['b', '']]);
  selection.selectedPhotoIds = ['c', 'd', 'e', 'a', 'b'];
  await presentation.updateSlidesForNewPhotoSelection(false);
  expect(show()).toEqual([['a', 'c'], ['d'], ['b', 'e']]);
  expect([selection.selectedPhotoIds, host.openProjectProgressText]).toEqual([[], expect.stringMatching(/./)]);
});

// Each choice makes a print of its own, so "c" chosen twice gives two. All three are added in one
// action and stored once. The crop keeps the full width and (4/3) / (3/2) = 8/9 of the height.
test('photos become prints in the order of choice, in one step', async () => {
  const { presentation, selection, show, stored } = open([['a']], { productType: PRINTS });
  selection.selectedPhotoIds = ['c', 'b', 'c'];
  await presentation.updateSlidesForNewPhotoSelection(false);
  expect(show()).toEqual([['a'], ['c'], ['b'], ['c']]);
  expect([stored.length, presentation.numberOfUsedPhotos]).toEqual([1, 4]);
  // 4:3 on 3:2 paper.
  expect(presentation.imageSlots[1]!.imageRect.height).toBeCloseTo(8 / 9);
});

// The error reaches the caller, and neither the slots nor the choice have changed by then, so the
// same photos can be tried again.
test('when the photo analysis fails, the choice of photos stays', async () => {
  const { presentation, selection, editorStore, show } = open([['']]);
  selection.selectedPhotoIds = ['a'];
  editorStore.services.photoAnalyser.findImportantBoundingBoxesInPhoto = () => Promise.reject(new Error('no memory'));
  await expect(presentation.updateSlidesForNewPhotoSelection(false)).rejects.toThrow('no memory');
  expect([show(), selection.selectedPhotoIds]).toEqual([[['']], ['a']]);
});

// Slots are numbered through all slides, so index 2 is the one on the second slide. Nothing
// happens without a selected slot, with the photo that is already there, or with one that the
// device doesn't have.
test('a replaced photo is forgotten once no slot shows it', () => {
  const { presentation, host, show, editorStore, edited } = open([['a', 'b'], ['a']]);
  const { projectPhotos } = host;
  editorStore.imageEditor.isImageEditorInUse = true;
  presentation.replacePhoto('c');
  projectPhotos.setSelectedImageSlotIndex(0);
  presentation.replacePhoto('a');
  expect([show(), edited]).toEqual([[['a', 'b'], ['a']], []]);
  presentation.replacePhoto('c');
  // The second slide still shows "a", so the project must go on knowing it.
  expect(projectPhotos.getId('a')).toBe('a');
  presentation.replacePhoto('gone');
  expect(projectPhotos.getId('c')).toBe('c');
  projectPhotos.setSelectedImageSlotIndex(2);
  presentation.replacePhoto('c');
  expect([show(), projectPhotos.getId('a')]).toEqual([[['c', 'b'], ['c']], undefined]);
  expect(edited).toContain(presentation.imageSlots[2]);
});

// The new layout puts an empty slot before the photo in hand, which moves it from index 1 to 2.
// Selection and editor follow the slot's id, and the editor gets the newly built slot instead of
// the old object.
test('a photo that is being cropped when its page gets a new layout is cropped in its new slot', () => {
  const { presentation, host, editorStore, edited } = open([['a', 'b']]);
  editorStore.imageEditor.isImageEditorInUse = true;
  host.projectPhotos.setSelectedImageSlotIndex(1);
  const document = createDocument([['a', '', 'b']]);
  // The third component takes over the id of the selected slot; this is what links the old place
  // to the new one.
  document.slides.get(0)!.components.get(2)!.id = presentation.imageSlots[1]!.id;
  presentation.updateSlideFromJSON('slide0', document);
  expect(host.projectPhotos.selectedImageSlotIndex).toBe(2);
  expect(edited).toEqual([presentation.imageSlots[2]]);
});

// An empty slot may take part in a swap, and the photo simply moves. Once "c" is off the device,
// both swaps with its slot are refused as a whole: `updateSource` ignores a photo that is gone, so
// half a swap would lose or double a picture.
test('photos change places, but none that could not be placed again', () => {
  const { presentation, show, syncedPhotos } = open([['a', 'b', '', 'c']]);
  const [first, second, third, fourth] = presentation.imageSlots;
  presentation.swapImageSlotsSources(first!, second!);
  presentation.swapImageSlotsSources(first!, third!);
  expect(show()).toEqual([['', 'a', 'b', 'c']]);
  syncedPhotos.delete('c');
  presentation.swapImageSlotsSources(second!, fourth!);
  presentation.swapImageSlotsSources(fourth!, first!);
  expect(show()).toEqual([['', 'a', 'b', 'c']]);
});

// The half turn belongs to "a" and follows it from the first slot to the second and on to the
// third. The slot it leaves is back at 0, so "c" stands upright there.
test('a photo that was turned takes its turn along and leaves none to the next photo in its place', () => {
  const { presentation, host, selection } = open([['a', 'b', '']]);
  const [first, second, third] = presentation.imageSlots;
  const turns = () => presentation.imageSlots.map(({ imageRotated }) => imageRotated);
  first!.updateRotation(2);
  presentation.swapImageSlotsSources(first!, second!);
  expect(turns()).toEqual([0, 2, 0]);
  presentation.swapImageSlotsSources(second!, third!);
  selection.selectedPhotoIds = ['c'];
  presentation.fillEmptyImageSlotsForSelection();
  expect(turns()).toEqual([0, 0, 2]);
  host.projectPhotos.setSelectedImageSlotIndex(2);
  // A replacement that fails must leave the turn of the present photo alone.
  presentation.replacePhoto('gone');
  expect(turns()).toEqual([0, 0, 2]);
  // `clearSource` resets photo and crop but not the turns, so the 2 is still in the slot. The
  // replacement has to set 0 itself instead of taking over what it finds.
  third!.clearSource();
  presentation.replacePhoto('b');
  expect(turns()).toEqual([0, 0, 0]);
});

// The second removal, 300 ms after the first, starts the wait of 400 ms again. Nothing is said
// until 700 ms have passed since the first, and then one message covers both photos.
test('photos that went missing together leave their slots together, theme photos stay', () => {
  const { presentation, show } = open([
    ['a', 'theme'],
    ['b', 'c'],
  ]);
  presentation.removeDevicePhotoAndClearAllUnreachable('a');
  vi.advanceTimersByTime(300);
  presentation.removeDevicePhotoAndClearAllUnreachable('b');
  vi.advanceTimersByTime(399);
  expect(messages).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(show()).toEqual([
    ['', 'theme'],
    ['', 'c'],
  ]);
  expect(messages).toEqual(['Some photos are no longer available']);
});

// A theme picture doesn't save a print: the second one goes because its only customer photo is
// missing. The third stays with an empty slot, as it still has "b".
test('prints without any photo go, but not when the project closes meanwhile', () => {
  const prints = open([['a'], ['x', 'theme'], ['b', 'x'], ['y', 'x']], { productType: PRINTS });
  prints.presentation.clearFromUnreachablePhotos();
  expect(prints.show()).toEqual([['a'], ['b', '']]);
  prints.presentation.removeDevicePhotoAndClearAllUnreachable('a');
  // The removal of "a" is still waiting here. After both are disposed, running the timers must
  // neither change the slides nor add a second message.
  prints.presentation.dispose();
  prints.host.projectPhotos.dispose();
  vi.runAllTimers();
  expect([prints.show().length, messages.length]).toEqual([2, 1]);
});

// Removing the first print moves the selected one from index 1 to 0, and the selection has to move
// along, or "c" would land in the wrong print. When the selected print itself is deleted, nothing
// is selected, so "d" must not replace "b".
test('a print stays in hand when the photo of one before it goes, and no other takes its place when it goes itself', () => {
  const { presentation, host, show } = open([['x'], ['a'], ['b']], { productType: PRINTS });
  host.projectPhotos.setSelectedImageSlotIndex(1);
  presentation.clearFromUnreachablePhotos();
  presentation.replacePhoto('c');
  expect(show()).toEqual([['c'], ['b']]);
  presentation.deleteSlideById('slide1', true);
  presentation.replacePhoto('d');
  expect(show()).toEqual([['b']]);
});

// Copies count: 2 + 1 = 3 photos, which is already the most. Deleting slide0 would leave one,
// below the minimum of two, while deleting slide1 leaves just two.
test('prints may not fall below the fewest photos nor rise above the most', () => {
  const copies = [{ slide0: 2 }];
  const photosLimits = { min: 2, max: 3 };
  const { presentation } = open([['a'], ['b']], { productType: PRINTS, photosLimits, copies });
  expect(presentation.deleteSlideById('slide0')).toBe(false);
  expect(messages).toEqual(['Minimum number of photos required']);
  expect(presentation.validateIfCanAddSlide(presentation.slides[0]!)).toBe(false);
  // With `true` the deletion goes through in spite of the minimum. The call after it returns false
  // because slide0 no longer exists.
  expect([presentation.deleteSlideById('slide1'), presentation.deleteSlideById('slide0', true)]).toEqual([true, true]);
  expect(presentation.deleteSlideById('slide0')).toBe(false);
});

// Three slides make four pages, the minimum, so no slide may go. The first duplicate brings the
// book to six, the maximum, and the second is refused. A duplicated slide comes right after its
// model with empty slots.
test('a book keeps between its fewest and its most pages', () => {
  const pages = { pagesFrom: 4, pagesTo: 6 };
  const { presentation, show } = open([['a'], ['b'], ['c']], { pages });
  expect([presentation.numberOfPages, presentation.hasPhotobookReachedMaxPages]).toEqual([4, false]);
  expect(presentation.deleteSlideById('slide1')).toBe(false);
  presentation.duplicateSlideAtIndex(1);
  presentation.duplicateSlideAtIndex(1);
  expect(show()).toEqual([['a'], ['b'], [''], ['c']]);
  expect(messages).toEqual(['Minimum number of pages reached', 'Maximum number of pages reached']);
  expect([presentation.hasPhotobookReachedMaxPages, open([['a']]).presentation.hasPhotobookReachedMaxPages]).toEqual([
    true,
    true,
  ]);
});

// Even without a page limit the deletion stops at two slides, the first one and one spread.
test('a book without a minimum keeps its last spread', () => {
  const { presentation, show } = open([['a'], ['b'], ['c']]);
  expect([presentation.deleteSlideById('slide1'), presentation.deleteSlideById('slide2')]).toEqual([true, false]);
  expect([show(), messages]).toEqual([[['a'], ['c']], ['Minimum number of pages reached']]);
});

// The two numbers bound the replaced range as in `slice`: from 1 up to, but without, the last
// slide. The slides inside get new indexes to match their new places.
test('pages are put in order between those that stay', () => {
  const { presentation, show } = open([['a'], ['b'], ['c'], ['d']]);
  const [, second, third] = presentation.slides;
  presentation.updateSlidesOrder([third!, second!], 1, -1);
  expect(show()).toEqual([['a'], ['c'], ['b'], ['d']]);
  expect([third!.index, second!.index]).toEqual([1, 2]);
});

// One empty slot is enough to mark the whole presentation, though the other slide is fine. A photo
// that is missing from the device doesn't do so by itself.
test.each([
  [['a', '', 'gone'], 'emptyImageSlots'],
  [['a', 'gone'], 'ok'],
])('the worst of %j gives the state of the presentation', (photos, status) => {
  expect(open([['c'], photos]).presentation.validationStatus).toBe(status);
});

// Only known fields are taken over: the extra `textColor` ends up as an empty string, and `repeat`
// is set to true. After the second event is deleted, the document must hold just the first.
test('events of the calendar are kept with the document', () => {
  const { presentation } = open([[]]);
  const fields = { text: 'Anna', year: 2027, month: 3, day: 4, decoratorColor: '#f00', type: 'birthday' } as const;
  presentation.addCalendarEvent({ ...fields, textColor: 'red' } as typeof fields);
  presentation.addCalendarEvent({ ...fields, text: 'Ben' });
  presentation.deleteCalendarEvent(presentation.calendarEvents[1]!);
  const { userCelebrations } = presentation.toServerJSON().additionalFields;
  expect(userCelebrations.toArray()).toEqual([expect.objectContaining({ ...fields, textColor: '', repeat: true })]);
});
