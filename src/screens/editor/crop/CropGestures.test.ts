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
    onZoomStart: () => undefined,
    onPinchUpdate: ({ scale }: { scale: number }) => told.push(`scale ${scale}`),
    onZoomEnd: () => undefined,
  };
}

const at = (absoluteX: number, absoluteY: number, translationX = 0, translationY = 0) => ({
  absoluteX,
  absoluteY,
  translationX,
  translationY,
});

beforeEach(() => void vi.useFakeTimers());

test('a tap changes nothing, a drag holds what the finger came down on', () => {
  const editor = createEditor();
  const gestures = new CropGestures(editor);
  gestures.onPanStart(at(100, 100));
  gestures.onPanUpdate(at(101, 102, 1, 2));
  gestures.onPanEnd();
  expect(editor.told).toEqual([]);

  gestures.onPanStart(at(100, 100));
  gestures.onPanUpdate(at(110, 100, 10, 0));
  gestures.onPanEnd();
  expect(editor.told).toEqual(['hold 100,100', 'move 10,0', 'let go']);
});

test('a pinch whose middle stays still zooms, and a second finger moves the hold to the middle of both', () => {
  const editor = createEditor();
  const gestures = new CropGestures(editor);
  gestures.onPanStart(at(100, 100));
  gestures.onPanUpdate(at(120, 100, 20, 0));
  gestures.onPanUpdate(at(180, 140, 20, 0));
  gestures.onPinchStart();
  gestures.onPinchUpdate({ scale: 1.5 });
  gestures.onPanUpdate(at(185, 140, 25, 0));
  gestures.onPinchEnd();
  gestures.onPanEnd();
  expect(editor.told.slice(3)).toEqual([
    'let go',
    'hold 180,140 no corner',
    'scale 1.5',
    'move 0,0',
    'move 5,0',
    'let go',
  ]);
});

test('a corner that is held stays held when a second finger comes down', () => {
  const editor = createEditor(Corner.LEFT_TOP);
  const gestures = new CropGestures(editor);
  gestures.onPanStart(at(100, 100));
  gestures.onPanUpdate(at(120, 100, 20, 0));
  gestures.onPinchStart();
  expect(editor.told).toEqual(['hold 100,100', 'move 20,0']);
});

test('a wheel zooms in one go around the place under the mouse, and turned back it starts from there', () => {
  const editor = createEditor();
  const gestures = new CropGestures(editor);
  const place = { absoluteX: 50, absoluteY: 60 };
  gestures.onWheel(place, 2);
  gestures.onWheel({ ...place }, 2);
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
