/*
 * Drives ImageEditor through touches, turns and resets on a fixed screen, and compares its
 * rectangles with numbers worked out by hand. A test opens the editor on a fake slot, sends pan
 * and pinch events in the order a gesture gives them, and lets fake timers trigger the refit that
 * follows a pan. Applying writes the crop and rotation back to the slot, where the result is read
 * as fractions of the photo.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { Rect, type RectRecord } from '@/common/Rect';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import { ImageEditorConstants } from '@/editor/util/ImageEditorConstants';
import { type EditedImageSlot, ImageEditor } from './ImageEditor';

// Vitest hoists this call above the imports, so the editor measures this frame. The expected width
// of 380 follows from it: 400 less a margin of 10 on both sides.
vi.mock('@/platform/appFrame', () => ({
  getFrameSize: () => ({ width: 400, height: 800 }),
  getStatusBarHeight: () => 24,
}));

const insets = { top: 24, bottom: 0 };
const { LEFT, TOP } = ImageEditorConstants;

/** A landscape photo of which the slot shows the middle, upright. */
const createSlot = (imageRect: RectRecord = { x: 0.25, y: 0, width: 0.5, height: 1 }, imageRotated = 0) =>
  ({
    id: 'slot',
    photo: { id: 'photo', uri: 'photo.jpg', width: 4000, height: 3000 } as DevicePhoto,
    imageRect: Rect.create(imageRect),
    imageRotated,
    isFlippedHorizontally: false,
    // Stored on the slot, so a second onApply meets the values that the first one wrote.
    updateImageRect(rect) {
      this.imageRect = rect;
    },
    updateRotation(turns) {
      this.imageRotated = turns;
    },
    clearSource: vi.fn<() => void>(),
  }) satisfies EditedImageSlot & { imageRect: Rect; imageRotated: number };

/**
 * Compares to six digits, since converting between points and fractions leaves rounding errors.
 */
const close = (rect: RectRecord) =>
  Object.fromEntries(Object.entries(rect).map(([key, value]) => [key, expect.closeTo(value, 6)]));

const open = (slot: EditedImageSlot) => {
  // The host has no presentation, so applying an odd number of turns skips fitPrintToPhoto.
  const editor = new ImageEditor({ services: { analytics: { logEvent: vi.fn<() => void>() } } } as never);
  editor.init(slot, insets);
  return editor;
};

/** A place of the view, as a touch tells it. */
const at = (x: number, y: number) => ({ absoluteX: x + LEFT, absoluteY: y + TOP });

beforeEach(() => void vi.useFakeTimers());

test('the crop of the slot fills the screen, and Done without a change gives it back', () => {
  const slot = createSlot();
  const editor = open(slot);
  // Half the width of 4000 by 3000 is 2000 by 3000, a ratio of 2/3. At 380 wide that is 570 high,
  // centered in the view with 27.5 above it.
  expect(editor.cropperViewRect).toEqual(close({ x: 0, y: 27.5, width: 380, height: 570 }));
  // The crop is half the photo's width, so the photo is 760 wide and starts 190 to the left of the
  // frame.
  expect(editor.imageComponentRect).toEqual(close({ x: -190, y: 27.5, width: 760, height: 570 }));
  expect(editor.cropperRect).toEqual(close({ x: 190, y: 0, width: 380, height: 570 }));
  expect([editor.isImageEdited, editor.imageEditorInitializationLoadingState]).toEqual([false, LoadingState.DONE]);
  editor.onApply();
  editor.onApply();
  expect(slot.imageRect).toEqual(close({ x: 0.25, y: 0, width: 0.5, height: 1 }));
});

test('a dragged corner makes the crop smaller, which then fills the screen again', () => {
  const slot = createSlot();
  const editor = open(slot);
  const place = vi.fn<() => void>();
  editor.setupUpdateCropper(place, { show: () => undefined, hide: () => undefined });
  // The bottom-right corner of the frame, whose lower edge is at 27.5 + 570 = 597.5.
  editor.onPanStart(at(380, 597));
  editor.onPanUpdate({ translationX: -190, translationY: -285 });
  expect(editor.cropperRect).toEqual(close({ x: 190, y: 0, width: 190, height: 285 }));
  editor.onPanEnd();
  // As long as the refit delay, so the timer fires exactly now.
  vi.advanceTimersByTime(300);
  // The crop grows from 190 back to 380, so the photo doubles to 1520 by 1140 and its left edge
  // moves to -380.
  expect(editor.imageComponentRect).toEqual(close({ x: -380, y: 27.5, width: 1520, height: 1140 }));
  expect(place).toHaveBeenLastCalledWith(close({ x: 0, y: 27.5, width: 380, height: 570 }), true);
  editor.onApply();
  // 190 of 760 points is 0.25 of the width, and 285 of 570 is 0.5 of the height.
  expect(slot.imageRect).toEqual(close({ x: 0.25, y: 0, width: 0.25, height: 0.5 }));
});

test.each([
  ['leftTop', [0, 27], [1, 1]],
  ['rightTop', [380, 27], [-1, 1]],
  ['leftBottom', [0, 597], [1, -1]],
  ['rightBottom', [380, 597], [-1, -1]],
] as const)('the corner %s leaves the least size and never goes past the photo', (corner, [x, y], [inX, inY]) => {
  // A crop with photo left on all four sides, so each corner has room to move outward. The signs
  // in the table point from the corner into the crop.
  const editor = open(createSlot({ x: 0.25, y: 0.25, width: 0.25, height: 0.5 }));
  editor.onPanStart(at(x, y));
  expect(editor.selectedCorner).toBe(corner);
  editor.onPanUpdate({ translationX: 900 * inX, translationY: 900 * inY });
  // The least size keeps the ratio of 2/3: 100 wide and 150 high.
  expect(editor.cropperRect).toMatchObject(close({ width: 100, height: 150 } as RectRecord));

  editor.onPanUpdate({ translationX: -2000 * inX, translationY: -2000 * inY });
  const { cropperRect: crop, imageComponentRect: photo, cropperViewRect: frame } = editor;
  expect(crop.width / crop.height).toBeCloseTo(2 / 3);
  expect(Math.min(crop.x, crop.y)).toBeGreaterThan(-1e-6);
  expect(crop.x + crop.width).toBeLessThan(photo.width + 1e-6);
  expect(crop.y + crop.height).toBeLessThan(photo.height + 1e-6);
  // The frame is where the crop lies in the view, so taking off the crop's offset must give the
  // photo's own position.
  expect([frame.x - crop.x, frame.y - crop.y]).toEqual([expect.closeTo(photo.x), expect.closeTo(photo.y)]);
});

test('the crop of a very wide slot stays inside its photo when a corner is touched', () => {
  const editor = open(createSlot({ x: 0, y: 0.8, width: 1, height: 0.2 }));
  const crop = editor.cropperRect;
  expect(crop.height).toBeLessThan(100);
  editor.onPanStart(at(380, editor.cropperViewRect.y + crop.height));
  // The crop is 380 by 57: already below the least size, and as wide as the photo. It can neither
  // shrink nor grow, so no movement may change it.
  for (const translationX of [0, 50, -50]) {
    editor.onPanUpdate({ translationX, translationY: 0 });
    expect(editor.cropperRect).toEqual(close(crop));
  }
});

test('what is under the fingers stays under them, and the photo never leaves the frame', () => {
  const editor = open(createSlot());
  const touch = { x: 250, y: 200 };
  // Tells which fraction of the photo lies under a point. It has to stay the same while the
  // fingers hold that spot.
  const partUnder = ({ x, y }: { x: number; y: number }) => {
    const photo = editor.imageComponentRect;
    return [(x - photo.x) / photo.width, (y - photo.y) / photo.height].map((part) => expect.closeTo(part, 6));
  };
  const held = partUnder(touch);
  editor.onPanStart(at(touch.x, touch.y));
  // A pinch only stores its scale; the next pan update applies it together with the translation.
  editor.onPinchUpdate({ scale: 2 });
  editor.onPanUpdate({ translationX: 30, translationY: -20 });
  expect(partUnder({ x: 280, y: 180 })).toEqual(held);
  editor.onPanEnd();
  vi.advanceTimersByTime(300);

  // The scale starts again at 1 with each pan, so 0.75 counts from the size the photo has now.
  editor.onPanStart(at(touch.x, touch.y));
  const again = partUnder(touch);
  editor.onPinchUpdate({ scale: 0.75 });
  editor.onPanUpdate({ translationX: 0, translationY: 0 });
  expect(partUnder(touch)).toEqual(again);
  // At a tenth of its size the photo could not cover the frame, so it stops at 570 high. The pan
  // to the right then stops when its left edge meets the frame.
  editor.onPinchUpdate({ scale: 0.1 });
  editor.onPanUpdate({ translationX: 5000, translationY: 0 });
  expect(editor.imageComponentRect).toEqual(close({ x: 0, y: 27.5, width: 760, height: 570 }));
});

test('a pan that begins before the last one was refitted goes on from where the photo is', () => {
  const editor = open(createSlot());
  editor.onPanStart(at(380, 597));
  editor.onPanUpdate({ translationX: -190, translationY: -285 });
  editor.onPanEnd();
  // Still 100 ms before the refit, which the next pan start must cancel.
  vi.advanceTimersByTime(200);
  editor.onPanStart(at(60, 200));
  vi.advanceTimersByTime(1000);
  editor.onPanUpdate({ translationX: 10, translationY: 0 });
  // The photo moved 10 to the right under a crop that stayed in place, so the crop's offset in it
  // falls from 190 to 180. Its size shows that no refit happened.
  expect(editor.cropperRect).toEqual(close({ x: 180, y: 0, width: 190, height: 285 }));
});

test('turning keeps the shape of the crop, and a reset asks no questions', () => {
  const slot = createSlot();
  const editor = open(slot);
  editor.rotateImage();
  // Turned, the photo has a ratio of 3/4. To cover 570 in height it is 427.5 wide, and the 47.5
  // too many are split between both sides.
  expect(editor.imageComponentRect).toEqual(close({ x: -23.75, y: 27.5, width: 427.5, height: 570 }));
  expect(editor.isImageEdited).toBe(true);
  editor.onPanStart(at(200, 200));
  editor.onPanEnd();
  // The pan above left a refit waiting. Unless the reset cancels it, it would fire below and mark
  // the photo as edited again.
  editor.resetChanges();
  vi.advanceTimersByTime(1000);
  expect([editor.imageRotation, editor.isImageEdited]).toEqual([0, false]);
  for (let turn = 0; turn < 3; turn += 1) editor.rotateImage();
  editor.onApply();
  expect(slot.imageRotated).toBe(3);
  // 23.75 of 427.5 is 1/18, and 380 of 427.5 is 8/9.
  expect(slot.imageRect).toEqual(close({ x: 1 / 18, y: 0, width: 8 / 9, height: 1 }));
});

test.each([
  ['turned', () => undefined, true],
  ['reset', (editor: ImageEditor) => editor.resetChanges(), false],
])(
  'a photo that is %s while a finger holds it keeps its shape, however the finger goes on',
  (_case, reset, isEdited) => {
    const editor = open(createSlot());
    editor.onPanStart(at(200, 200));
    editor.rotateImage();
    reset(editor);
    const { cropperRect, imageComponentRect } = editor;
    // Turning and resetting both end the pan, so this update is ignored and the pan's end starts
    // no refit, which would otherwise set isImageEdited.
    editor.onPanUpdate({ translationX: 40, translationY: 40 });
    editor.onPanEnd();
    vi.advanceTimersByTime(300);
    expect([editor.cropperRect, editor.imageComponentRect]).toEqual([cropperRect, imageComponentRect]);
    expect(editor.isImageEdited).toBe(isEdited);
  },
);

test('another photo is laid out with the insets of the first; a crop without a size shows all of it', () => {
  const editor = open(createSlot());
  editor.rotateImage();
  // Without the second argument, init uses the insets it was given before. The empty crop is
  // replaced by the whole photo, which after one quarter turn is 3 wide to 4 high.
  editor.init(createSlot({ x: 0.5, y: 0.5, width: 0, height: 0 }, 1));
  expect(editor.cropperRatio).toBeCloseTo(3 / 4);
  expect(editor.cropperRect).toEqual(close({ x: 0, y: 0, width: 380, height: 380 / 0.75 }));
  expect(editor.isImageEdited).toBe(false);
});
