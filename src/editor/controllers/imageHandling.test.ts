/*
 * Runs Drag and ImageActions together on one fake editor store and checks what they do to slots,
 * selection, navigation and analytics. The fakes push a short text into the shared `steps` array,
 * so a test can compare the order of effects across different services. Each call of open builds
 * new controllers, while `steps` is emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { router } from '../../../tests/expo-router';
import { Drag, type DragHost } from './Drag';
import { ImageActions, type ImageActionsHost } from './ImageActions';

const steps: unknown[] = [];
beforeEach(() => {
  // Emptied in place, because the fakes hold on to this same array.
  steps.length = 0;
  router.navigate.mockImplementation((path: string) => void steps.push(path));
});

const slots = ['a', 'b'].map((id) => ({
  id,
  page: 'left',
  photo: {},
  clearSource: () => void steps.push(`clear ${id}`),
})) as unknown as [ImageSlot, ImageSlot];
const [first, second] = slots;

function open({ isPrints = false, imageSlots = slots as ImageSlot[] } = {}) {
  const editorStore = {
    services: {
      analytics: { logEvent: vi.fn((_type: string, _tags: string[], name: string) => void steps.push(name)) },
    },
    presentation: {
      imageSlots,
      // Searches the array as it is at the time of the call, so a test can replace or remove slots
      // after open.
      getImageSlotById: (id: string) => imageSlots.find((slot) => slot.id === id),
      // Puts slot a on slide 0 and b on slide 4, which the analytics test reads back as
      // slideIndex.
      getSlideByComponentId: (id: string) => ({ index: id === 'a' ? 0 : 4 }),
      getImageSlotIndex: (slot: ImageSlot) => imageSlots.indexOf(slot),
      swapImageSlotsSources: (from: ImageSlot, to: ImageSlot) => void steps.push(`swap ${from.id} ${to.id}`),
    },
    projectPhotos: { setSelectedImageSlotIndex: (index: number | null) => void steps.push(`select slot ${index}`) },
    isProductType: () => isPrints,
  };
  const host = editorStore as unknown as DragHost & ImageActionsHost;
  const drag = new Drag(host);
  const imageActions = new ImageActions(host);
  // Both controllers need the host first, so they are added to it afterwards, where each can reach
  // the other.
  Object.assign(editorStore, { drag, imageActions });
  return { drag, imageActions, logEvent: editorStore.services.analytics.logEvent };
}

test('a photo that is dropped on another slot changes places with its photo', () => {
  const { drag, logEvent } = open();
  drag.startForImageSlot(first);
  expect([drag.isOn, drag.isDraggingForImageSlot(first), drag.isDraggingForImageSlot(second)]).toEqual([
    true,
    true,
    false,
  ]);
  drag.dropForImageSlot(second);
  // The drop is logged before the photos are swapped, and the drag is over afterwards.
  expect([steps, drag.isOn]).toEqual([['Image Drag started', 'Image Drag dropped', 'swap a b'], false]);
  expect(logEvent).toHaveBeenLastCalledWith('Event', ['Editor', 'Image Drag'], 'Image Drag dropped', {
    source: { imageSlotId: 'a', imageSlotPagePosition: 'left', slideIndex: 0 },
    target: { imageSlotId: 'b', imageSlotPagePosition: 'left', slideIndex: 4 },
  });
});

test('a photo that is dropped where it was stays there', () => {
  const { drag } = open();
  drag.startForImageSlot(first);
  drag.dropForImageSlot(first);
  // No swap is recorded, and the event says canceled instead of dropped.
  expect([steps, drag.isOn]).toEqual([['Image Drag started', 'Image Drag canceled'], false]);
});

test('a layout that arrives while a photo is held leaves it in the new slot, or ends the movement where there is none', () => {
  // A copy, so that replacing and removing slots below leaves the shared `slots` as they were for
  // the other tests.
  const imageSlots = [...slots];
  const { drag, imageActions } = open({ imageSlots });
  drag.startForImageSlot(first);
  imageActions.focusOnImageSlot(first);
  // Same id but a different object without `page` and `clearSource`, so toEqual can tell it from
  // `first`. The test passes only if the controllers look the slot up again by id.
  const renewed = { id: first.id, photo: first.photo } as ImageSlot;
  imageSlots[0] = renewed;
  expect([drag.imageSlotInDrag, imageActions.focusedImageSlot]).toEqual([renewed, renewed]);
  expect([drag.isDraggingForImageSlot(renewed), imageActions.isFocusedOnImageSlot(renewed)]).toEqual([true, true]);

  // Removes the slot with id a. Nothing is found for it now, so both drag and focus read as ended
  // without any call to stop them.
  imageSlots.shift();
  expect([drag.isOn, imageActions.focusedImageSlot]).toEqual([false, null]);
});

test('photos can be dragged where there is another slot, but never those of prints', () => {
  // In order: two slots, a single slot with nowhere to go, and prints that do have two slots.
  const situations = [{}, { imageSlots: [first] }, { isPrints: true }];
  expect(situations.map((situation) => open(situation).drag.isAvailable)).toEqual([true, false, false]);
});

// Each row holds the name in the event, the method, the effects after the two events, and whether
// the focus stays. Slot b is second, hence index 1.
test.each([
  ['edit', 'editFocusedImage', ['select slot 1', '/editor/presentation/image-editor'], true],
  ['swap', 'swapFocusedImage', ['select slot 1', '/editor/presentation/single-photo-selection'], true],
  ['move', 'moveFocusedImage', ['Image Drag started'], false],
  ['delete', 'deleteFocusedImage', ['clear b'], false],
] as const)('the action "%s" of the focused photo', (name, method, effects, staysFocused) => {
  const { drag, imageActions } = open();
  imageActions[method]();
  // Without a focused slot the action does nothing and logs nothing.
  expect(steps).toEqual([]);
  imageActions.focusOnImageSlot(second);
  imageActions[method]();
  expect(steps).toEqual(['Image Actions Options show', `Image Actions Options image ${name}`, ...effects]);
  // Only the move action leaves a drag running.
  expect([imageActions.isFocusedOnImageSlot(second), drag.isOn]).toEqual([staysFocused, name === 'move']);
});
