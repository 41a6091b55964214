import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { toast } from '@/platform/toast';
import { Photo } from './Photo';
import { PhotoLimitationsUtil } from './PhotoLimitationsUtil';
import { PhotoSelection } from './PhotoSelection';
import { PhotoSelectionUtil } from './PhotoSelectionUtil';
import { asset } from './testPhotos';

const itemSize = 100;
const photoIds = Array.from({ length: 30 }, (_, index) => String(index));
/** The 8th photo is a film, which no product takes. */
const syncedPhotos = new Map(
  photoIds.map((id) => [id, new Photo(asset(id, { filename: id === '8' ? 'film.mov' : `${id}.jpg` }))]),
);

const warnings: string[] = [];
toast.attachHost({ show: ({ text1 }) => warnings.push(text1) });
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  warnings.length = 0;
});

function createSelection(max = 100) {
  const bumped: string[] = [];
  const bumpScoreCalculationPriority = async (id: string) => void bumped.push(id);
  const limits = { ...PhotoLimitationsUtil.defaultPhotoLimitations };
  const selection = new PhotoSelection({
    sync: { syncedPhotos, bumpScoreCalculationPriority },
    getPhotoLimitations: () => limits,
  });
  selection.getPhotosLimit = () => ({ min: 0, max });
  const centreOf = (cell: number) => ({ x: (cell % 3) * itemSize + 50, y: Math.floor(cell / 3) * itemSize + 50 });
  const start = (cell: number) => selection.onGestureStart(centreOf(cell), photoIds, 0, 0, itemSize);
  const moveTo = (cell: number) => selection.onGestureSelection(centreOf(cell), photoIds, 0, 0, itemSize);
  return { selection, limits, bumped, start, moveTo, end: () => selection.onGestureEnded(photoIds) };
}

test.each(
  [
    [{ x: 10, y: 10 }, 24, 0],
    [{ x: 150, y: 130 }, 24, 4],
    [{ x: 150, y: 110 }, 0, 4],
    ['the last points at the right edge', { x: 301, y: 10 }, 0, 2],
    ['a mouse right of the grid', { x: 900, y: 110 }, 0, 5],
    ['a mouse left of the grid', { x: -50, y: 110 }, 0, 3],
  ].map((row) => (row.length === 4 ? row : ['in the grid', ...row])),
)('%s, %o below a space of %i: cell %i', (...row) => {
  const [, point, topPadding, cell] = row as [string, { x: number; y: number }, number, number];
  expect(PhotoSelectionUtil.calculateCurrentIndex(point, topPadding, itemSize)).toBe(cell);
});

test('copies count one by one, and unselecting removes them all', () => {
  const { selection } = createSelection();
  ['1', '2', '1', '3', '1'].forEach((id) => selection.addPhotoToSelection(id));
  expect(selection.getPhotoSelectionCount('1')).toBe(3);
  selection.decreasePhotoCount('1');
  expect(selection.selectedPhotoIds).toEqual(['1', '2', '1', '3']);
  selection.togglePhotoSelection('1');
  expect(selection.selectedPhotoIds).toEqual(['2', '3']);
  selection.increasePhotoCount('1');
  selection.decreasePhotoCount('2');
  expect(selection.selectedPhotoIds).toEqual(['3']);
  expect(selection.containsPhoto('2')).toBe(false);
});

test('what finds the faces is loaded while photos are still being chosen', () => {
  const start = vi.fn();
  vi.stubGlobal(
    'Worker',
    class extends EventTarget {
      constructor() {
        super();
        start();
      }
    },
  );
  onTestFinished(() => void vi.unstubAllGlobals());
  createSelection().selection.addPhotoToSelection('1');
  expect(start).toHaveBeenCalledOnce();
});

test('photos placed in the project count towards the maximum; one warning serves two seconds', () => {
  const { selection, bumped } = createSelection(3);
  selection.getNumberOfPhotosUsedInPresentation = () => 1;
  const answers = ['1', '2', '3', '4'].map((id) => selection.addPhotoToSelection(id, id !== '1'));
  expect(answers).toEqual(['1', '2', undefined, undefined]);
  expect(bumped).toEqual(['2']);
  expect(warnings).toHaveLength(1);

  // A photo that found room arms the warning again.
  selection.unselectPhoto('1');
  ['3', '4'].forEach((id) => selection.addPhotoToSelection(id));
  expect(warnings).toHaveLength(2);
  vi.advanceTimersByTime(2000);
  selection.addPhotoToSelection('4');
  expect(warnings).toHaveLength(3);
});

test('a drag takes all photos on its way, shrinks when it goes back, and leaves out what cannot be used', () => {
  const { selection, bumped, start, moveTo, end } = createSelection();
  selection.addPhotoToSelection('6', false);
  start(4);
  moveTo(11);
  expect(selection.numberOfSelectedPhotos).toBe(1 + 6);
  expect([4, 6, 8].map((id) => selection.getPhotoSelectionCount(String(id)))).toEqual([1, 1, 0]);
  moveTo(9);
  expect(selection.numberOfSelectedPhotos).toBe(1 + 4);
  moveTo(2);
  end();
  expect(selection.selectedPhotoIds).toEqual(['6', '4', '3', '2']);
  expect(bumped).toEqual(['4', '3', '2']);
});

test('what the product does not take is not chosen, and was it chosen for another one, it can be let go', () => {
  const { selection, limits, start, moveTo, end } = createSelection();
  expect([selection.addPhotoToSelection('8'), selection.addPhotoToSelection('7')]).toEqual([undefined, '7']);
  limits.photoLongEdgeMax = 1;
  start(7);
  moveTo(7);
  end();
  expect(selection.selectedPhotoIds).toEqual([]);
});

test('a drag that starts on a selected photo takes away', () => {
  const { selection, start, moveTo, end } = createSelection();
  ['1', '2', '2', '5', '3'].forEach((id) => selection.addPhotoToSelection(id));
  start(2);
  moveTo(4);
  expect(selection.numberOfSelectedPhotos).toBe(5 - 2);
  end();
  expect(selection.selectedPhotoIds).toEqual(['1', '5']);
  start(10);
  moveTo(10);
  end();
  expect(selection.selectedPhotoIds).toEqual(['1', '5', '10']);
});

test('a drag fills the last places in its own direction, warns once and keeps every photo that it showed', () => {
  const { selection, start, moveTo, end } = createSelection(4);
  ['20', '21'].forEach((id) => selection.addPhotoToSelection(id));
  start(7);
  [5, 4, 3, 2].forEach(moveTo);
  expect(selection.numberOfSelectedPhotos).toBe(4);
  expect(warnings).toHaveLength(1);
  end();
  expect(selection.selectedPhotoIds).toEqual(['20', '21', '7', '6']);
});
