/*
 * Feeds CropGestures with fingers and turns of a wheel, and compares the calls that reach the
 * editor as lines of text. Each call of onTouches gets all fingers that are down at that moment,
 * so an empty list means that the last one has gone. The steps of a test build on each other, as
 * each is measured against the hold before it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Corner } from '@/editor/kinds/Corner';
import { CropGestures } from './CropGestures';

/** An editor that writes down what it is told. */
function createEditor(selectedCorner: Corner = Corner.NONE) {
  const told: string[] = [];
  return {
    told,
    selectedCorner,
    onPanStart: ({ absoluteX, absoluteY }: { absoluteX: number; absoluteY: number }, canGrabCorner = true) =>
      told.push(`hold ${absoluteX},${absoluteY}${canGrabCorner ? '' : ' no corner'}`),
    onPanUpdate: ({ translationX, translationY }: { translationX: number; translationY: number }) =>
      told.push(`move ${translationX},${translationY}`),
    onPanEnd: () => told.push('let go'),
    // Start and end of a zoom write nothing, so the expected lists hold pans and scales alone.
    onZoomStart: () => undefined,
    onPinchUpdate: ({ scale }: { scale: number }) => told.push(`scale ${scale}`),
    onZoomEnd: () => undefined,
  };
}

const finger = (id: number, absoluteX: number, absoluteY: number) => ({ id, absoluteX, absoluteY });

// A wheel lets go by a timer, which the last test moves on by hand.
beforeEach(() => void vi.useFakeTimers());

test('a tap changes nothing, a drag holds what the finger came down on', () => {
  const editor = createEditor();
  const gestures = new CropGestures(editor);
  gestures.onTouches([finger(0, 100, 100)]);
  // 1 across and 2 down is about 2.2 points, less than the 3 of stillness, so no pan begins.
  gestures.onTouches([finger(0, 101, 102)]);
  gestures.onTouches([]);
  expect(editor.told).toEqual([]);

  gestures.onTouches([finger(0, 100, 100)]);
  // The pan begins where the finger came down, so all 10 points are told.
  gestures.onTouches([finger(0, 110, 100)]);
  gestures.onTouches([]);
  expect(editor.told).toEqual(['hold 100,100', 'move 10,0', 'let go']);
});

test('a pinch whose middle stays still zooms from its first point on, and one finger may go on alone', () => {
  const editor = createEditor();
  const gestures = new CropGestures(editor);
  gestures.onTouches([finger(0, 100, 100)]);
  gestures.onTouches([finger(0, 100, 100), finger(1, 200, 100)]);
  // The middle stays at 150,100 while the reach grows from 50 to 60. That change of 10 is enough
  // to begin, and 60 / 50 gives the scale of 1.2.
  gestures.onTouches([finger(0, 90, 100), finger(1, 210, 100)]);
  gestures.onTouches([finger(1, 210, 100)]);
  gestures.onTouches([finger(1, 210, 110)]);
  gestures.onTouches([]);
  expect(editor.told).toEqual([
    'hold 150,100 no corner',
    'scale 1.2',
    'move 0,0',
    'let go',
    'hold 210,100 no corner',
    'move 0,10',
    'let go',
  ]);
});

test('a corner stays with its finger when others come, and goes with it', () => {
  const editor = createEditor(Corner.LEFT_TOP);
  const gestures = new CropGestures(editor);
  gestures.onTouches([finger(0, 100, 100)]);
  gestures.onTouches([finger(0, 120, 100)]);
  // While a corner is held, the second finger is ignored: the same move is told again, and no
  // scale.
  gestures.onTouches([finger(0, 120, 100), finger(1, 300, 300)]);
  gestures.onTouches([finger(0, 130, 100), finger(1, 300, 400)]);
  // The finger with the corner is gone, so the pan ends although another is still down.
  gestures.onTouches([finger(1, 300, 400)]);
  expect(editor.told).toEqual(['hold 100,100', 'move 20,0', 'move 20,0', 'move 30,0', 'let go']);
});

test('a wheel zooms in one go around the place under the mouse, and turned back it starts from there', () => {
  const editor = createEditor();
  const gestures = new CropGestures(editor);
  const place = { absoluteX: 50, absoluteY: 60 };
  gestures.onWheel(place, 2);
  // A copy, since places are compared by their coordinates. The turn joins the hold before it, and
  // 2 * 2 gives 4.
  gestures.onWheel({ ...place }, 2);
  // Turning the other way ends that hold and begins another, whose scale starts from 1 again.
  gestures.onWheel(place, 0.5);
  vi.advanceTimersByTime(1000);
  expect(editor.told.filter((line) => line !== 'move 0,0')).toEqual([
    'hold 50,60 no corner',
    'scale 2',
    'scale 4',
    'let go',
    'hold 50,60 no corner',
    'scale 0.5',
    'let go',
  ]);
});
