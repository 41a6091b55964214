/*
 * Exercises photo slots through a rendered `SlideBox`: what taps, holds, failed pictures and lost
 * photos do to the slot, the editor store and the screen. Before each test a photobook is opened
 * and navigation is replaced by a spy, so tests read the opened paths. `show` puts the slide on
 * the screen and returns slots and elements in the same order, so an index means the same slot in
 * both. Tests about prints and theme photos open a product of their own.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { runInAction } from 'mobx';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { FileData } from '@/engine/model/project/FileData';
import { photoLibrary } from '@/platform/photoLibrary';
import { router } from '@/platform/router';
import { openSlides } from '../../../../tests/openSlides';
import { callsOf } from '../../../../tests/fakeServices';
import { SlideBox, type SlideBoxProps } from './SlideBox';

/**
 * Opened anew for each test, since the tests change its slots, photos and store.
 */
let book: Awaited<ReturnType<typeof openSlides>>;
beforeEach(async () => {
  vi.clearAllMocks();
  // The replacement goes nowhere, so the slide stays on the screen after a tap.
  vi.spyOn(router, 'navigate').mockImplementation(() => undefined);
  book = await openSlides('photobook');
});
afterEach(() => vi.restoreAllMocks());

/** The second slide has three slots, the first of them with a photo. */
function show(options: Partial<SlideBoxProps> = {}) {
  const slide = book.presentation.slides[1]!;
  runInAction(() => slide.imageSlots[0]!.updateSource('2'));
  book.render(<SlideBox slide={slide} slideIndex={1} {...options} />);
  return { slots: slide.imageSlots, elements: screen.getAllByTestId('ImageSlotUI') };
}

/**
 * The awaited `act` lets promises and renders that the event has started settle before the test
 * goes on.
 */
const tap = (element: Element | undefined) => act(async () => void fireEvent.click(element!));
/**
 * A hold is sent as a context menu event, so no time has to pass.
 */
const hold = (element: Element | undefined) => act(async () => void fireEvent.contextMenu(element!));
/**
 * Just the last part of each path counts: `/a/b/image-editor` gives `image-editor`.
 */
const openedPaths = () => vi.mocked(router.navigate).mock.calls.map(([path]) => (path as string).split('/').at(-1));

test('a tap edits a photo, or chooses one for an empty slot', async () => {
  const { elements } = show();
  await tap(elements[0]);
  // The index is one more than the slot's place among the elements: element 0 gives 1, and element
  // 2 below gives 3.
  expect([openedPaths(), book.editorStore.projectPhotos.selectedImageSlotIndex]).toEqual([['image-editor'], 1]);
  await tap(elements[2]);
  expect(openedPaths()[1]).toBe('single-photo-selection');
  expect(book.editorStore.projectPhotos.selectedImageSlotIndex).toBe(3);
});

test('a held photo is dropped by the next tap, wherever it was meant to go', async () => {
  const { slots, elements } = show();
  await hold(elements[1]);
  // An empty slot has nothing to carry, so holding it starts no drag.
  expect(book.editorStore.drag.isOn).toBe(false);
  await hold(elements[0]);
  // Two of the three slots become targets, and exactly one indicator is shown.
  expect(screen.getAllByTestId('DropTarget')).toHaveLength(2);
  expect(screen.getByTestId('SlotIndicator')).toBeTruthy();
  await tap(elements[1]);
  // The photo moves and is not copied: its old slot is empty, and the tap that drops it opens no
  // screen.
  expect([slots[0]!.photo, slots[1]!.photo?.id, openedPaths()]).toEqual([null, '2', []]);
  expect(screen.queryByTestId('DropTarget')).toBeNull();
});

test('where a box takes no part in a drag, a tap does what it always does', async () => {
  const { elements } = show({ disabledDrag: true });
  await hold(elements[0]);
  expect([screen.queryByTestId('DropTarget'), screen.queryByTestId('SlotIndicator')]).toEqual([null, null]);
  await tap(elements[0]);
  // The hold does start a drag in the store, and the tap leaves it on; this box just neither shows
  // it nor lets it change what a tap does.
  expect([openedPaths(), book.editorStore.drag.isOn]).toEqual([['image-editor'], true]);
});

test('a tap can offer actions for a photo, and the next one takes them back', async () => {
  const { slots, elements } = show({ activateFocusedOptionsOnImageSlotPress: true });
  await tap(elements[0]);
  expect(book.editorStore.imageActions.focusedImageSlot).toBe(slots[0]);
  expect(screen.getByTestId('SlotIndicator')).toBeTruthy();
  await tap(elements[0]);
  // With this option neither tap has opened a screen.
  expect([book.editorStore.imageActions.focusedImageSlot, openedPaths()]).toEqual([null, []]);
});

test('the actions for a photo go with it, and the next tap chooses another photo', async () => {
  const { slots, elements } = show({ activateFocusedOptionsOnImageSlotPress: true });
  await tap(elements[0]);
  // The photo goes without any tap, so the focus has to follow the state of the slot.
  await act(async () => slots[0]!.clearSource());
  expect([book.editorStore.imageActions.focusedSlideIndex, screen.queryByTestId('SlotIndicator')]).toEqual([
    undefined,
    null,
  ]);
  // The slot is empty now, so the option no longer matters and the tap goes on to choosing a
  // photo.
  await tap(elements[0]);
  expect(openedPaths()).toEqual(['single-photo-selection']);
});

test('while slides are being selected, a tap selects the slide', async () => {
  const { elements } = show();
  runInAction(() => book.editorStore.slideSelection.activate());
  // Outside of a selection a tap on this empty slot would open the choice of a photo.
  await tap(elements[1]);
  expect(Array.from(book.editorStore.slideSelection.selectedSlides)).toEqual([book.presentation.slides[1]!.id]);
});

test('a print whose photo is held begins a selection', async () => {
  const { stores, presentation, editorStore, render } = await openSlides('prints');
  // The slide is made from the selected photo, so this has to come before `slides[0]` is read.
  runInAction(() => {
    stores.photoStore.selection.selectedPhotoIds.push('1');
    presentation.addNewSlidesForSelection();
  });
  render(<SlideBox slide={presentation.slides[0]!} />);
  await hold(screen.getAllByTestId('ImageSlotUI')[0]);
  const { isActive, selectedSlides } = editorStore.slideSelection;
  expect([isActive, Array.from(selectedSlides)]).toEqual([true, [presentation.slides[0]!.id]]);
});

test('a drag draws no photo anew', async () => {
  const { elements } = show();
  const picture = elements[0]!.querySelector('img')!;
  const watch = vi.fn<() => void>();
  const observer = new MutationObserver(watch);
  observer.observe(picture, { attributes: true });
  // Without `subtree` this reports changes of the slot's own attributes and direct children; the
  // line above watches the picture itself.
  observer.observe(elements[0]!, { attributes: true, childList: true });
  await hold(elements[0]);
  // Mutation records are delivered in a microtask, which has run by the time the awaited hold
  // returns. The same element must still be there, not an equal one.
  expect([watch.mock.calls, elements[0]!.querySelector('img')]).toEqual([[], picture]);
  observer.disconnect();
});

test('an empty slot invites only where the slide can be edited', () => {
  const { elements } = show({ editable: false });
  // The empty slot has no child at all, not merely no plus icon.
  expect([elements[1]!.childElementCount, screen.queryByTestId('icon_plus')]).toEqual([0, null]);
});

/**
 * Puts a photo of the theme into the first slide of a mug while the project is being opened. The
 * slot is fetched by `getByTestId`, which fails unless there is exactly one.
 */
async function showThemePhoto() {
  const mug = await openSlides('mug', ({ presentation }) => {
    const sky = { id: 'sky', width: 0.5, height: 1, fileData: new FileData('photo-sky', 'themePhoto') };
    presentation.slides.get(0)!.components = new BindArray([Object.assign(new ContentImageData(), sky)]);
  });
  mug.render(<SlideBox slide={mug.presentation.slides[0]!} slideIndex={0} />);
  const slot = screen.getByTestId('ImageSlotUI');
  // A function, because the picture may be replaced by a new element; each call looks it up again.
  return { ...mug, slot, picture: () => slot.querySelector('img')! };
}

test('a photo that the device no longer has is called gone, not bad', async () => {
  show();
  // The slot still refers to photo 2, but the store no longer knows it.
  act(() => runInAction(() => void book.stores.photoStore.sync.syncedPhotos.delete('2')));
  expect(screen.getByTestId('ValidationMark').getAttribute('aria-label')).toBe('Some photos are no longer available');
});

test("a theme's own photo is drawn as the lab prints it, and cannot be carried away", async () => {
  const { slot, picture, editorStore } = await showThemePhoto();
  // This is the form that `AssetsUtil.getDefaultThumbUrl` builds, with the size left open.
  expect(picture().src).toMatch(/\/media\/asset\/photo-sky_thumb_/);
  await hold(slot);
  expect(editorStore.drag.isOn).toBe(false);
});

test('a picture has a ground while it loads, and then shows what lies below its transparent parts', async () => {
  const { slot, picture } = await showThemePhoto();
  // Searches all elements within the slot, so it does not matter which of them carries the colour.
  const hasGround = () =>
    Array.from(slot.querySelectorAll<HTMLElement>('*')).some(({ style }) => style.backgroundColor !== '');
  expect(hasGround()).toBe(true);
  fireEvent.load(picture());
  expect(hasGround()).toBe(false);
});

test("a theme's photo that did not arrive is asked for again when the network is back", async () => {
  const { picture } = await showThemePhoto();
  const lost = picture();
  await act(async () => void fireEvent.error(lost));
  await act(async () => void fireEvent(window, new Event('online')));
  // A new element shows that the picture was requested again and not just left in place.
  expect(picture()).not.toBe(lost);
});

// A photo leaves its slot only if the library can't find it and the app may see all photos. With
// limited access a missing photo may merely be hidden, so it stays.
test.each([
  ['deleted on a phone that shows all photos', 'all', true, true],
  ['hidden from the app', 'limited', true, false],
  ['still on the phone', 'all', false, false],
] as const)('a picture that can’t be read and is %s', async (_, accessPrivileges, isMissing, isRemoved) => {
  // Has to come before the error, so that timers started by it are fake ones.
  vi.useFakeTimers();
  vi.spyOn(photoLibrary, 'getPermissions').mockResolvedValue({ status: 'granted', accessPrivileges });
  vi.spyOn(photoLibrary, 'getPhotoDetails').mockImplementation(async () => {
    if (isMissing) throw new Error('No such photo');
    return {};
  });
  const { slots, elements } = show();
  const picture = elements[0]!.querySelector('img')!;
  await act(async () => void fireEvent.error(picture));
  // Passes two seconds without waiting for them, and lets the promises of the library calls settle
  // in between.
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect(slots[0]!.source === null).toBe(isRemoved);
  // What stays is asked for again.
  const newPicture = elements[0]!.querySelector('img');
  // A removed photo leaves no picture. Otherwise there is one, but not the element that failed.
  expect([newPicture !== null, newPicture === picture]).toEqual([!isRemoved, false]);
  // `restoreAllMocks` does not bring back real timers.
  vi.useRealTimers();
  // A photo that can't be read is an expected case and is not reported as an error.
  expect(callsOf(book.services.errorTracking, 'logError')).toEqual([]);
});
