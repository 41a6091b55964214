import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { Utilities } from '@/common/Utilities';
import { toast } from '@/platform/toast';
import { Photo } from '@/stores/photo/Photo';
import { PhotoLimitationsUtil } from '@/stores/photo/PhotoLimitationsUtil';
import { PhotoSelection } from '@/stores/photo/PhotoSelection';
import { asset } from '@/stores/photo/testPhotos';
import { RootStoreProvider } from '@/stores/useStores';
import { router, useSegments } from '../../../tests/expo-router';
import { type PhotoPress, usePhotoPress } from './usePhotoPress';

const steps: string[] = [];
toast.attachHost({ show: ({ text1 }) => steps.push(text1) });
beforeEach(() => {
  steps.length = 0;
  router.push.mockImplementation((path: string) => steps.push(`open ${path}`));
  router.dismissAll.mockImplementation(() => {
    steps.push('start for the albums');
    queueMicrotask(() => {
      steps.push('at the albums');
      window.dispatchEvent(new Event('popstate'));
    });
  });
  router.back.mockImplementation(() => steps.push('back'));
});

interface Situation {
  action: keyof PhotoPress;
  photo?: 'small' | 'huge';
  /** Chosen before. */
  copies?: number;
  /** Picks one photo for a slot of the editor. */
  isSingle?: boolean;
  isSearchBroken?: boolean;
  times?: number;
  /** Leaves the grid after the first tap, whose search then fails. */
  comesBack?: boolean;
  /** Once nothing goes on any more. */
  triesAgain?: boolean;
}

/** Answers how many copies are chosen then. */
async function press({
  action,
  photo = 'small',
  copies = 0,
  isSingle = false,
  isSearchBroken,
  times = 1,
  comesBack,
  triesAgain,
}: Situation) {
  useSegments.mockReturnValue(['editor', isSingle ? 'single-photo-selection' : 'photo-gallery', '[albumId]']);
  const photos = [new Photo({ ...asset('1'), id: 'small' }), new Photo({ ...asset('2'), id: 'huge', width: 17_000 })];
  const sync = {
    syncedPhotos: new Map(photos.map((its) => [its.id, its])),
    bumpScoreCalculationPriority: async () => {},
  };
  const { defaultPhotoLimitations } = PhotoLimitationsUtil;
  // What was chosen before may have been chosen for a product that takes more.
  const limits = { ...defaultPhotoLimitations, photoLongEdgeMax: 20_000, photoMaxSizeMpix: 400 };
  const getPhotoLimitations = () => limits;
  const selection = new PhotoSelection({ sync, getPhotoLimitations });
  selection.getPhotosLimit = () => ({ min: 0, max: 10 });
  for (let copy = 0; copy < copies; copy += 1) selection.addPhotoToSelection(photo);
  Object.assign(limits, defaultPhotoLimitations);
  const note = (text: string) => async () => void steps.push(text);
  const search = vi.fn(note('boxes'));
  if (isSearchBroken) search.mockRejectedValue(new Error());
  if (comesBack) search.mockRejectedValueOnce(new Error());
  const stores = {
    services: {
      storage: {},
      analytics: { logEvent: note('event') },
      errorTracking: { logError: note('error') },
      photoAnalyser: { findImportantBoundingBoxesInPhoto: search },
    },
    photoStore: { selection, sync, getPhotoLimitations },
    editorStore: { isEditorMounted: true, presentation: { replacePhoto: note('replace') } },
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={stores as never}>{children}</RootStoreProvider>
  );
  const { result, unmount } = renderHook(usePhotoPress, { wrapper });
  for (let time = 0; time < times; time += 1) {
    result.current[action](photo);
    if (comesBack) unmount();
  }
  await Utilities.sleep(0);
  if (triesAgain) result.current[action](photo);
  await Utilities.sleep(0);
  return selection.getPhotoSelectionCount(photo);
}

const gallery = 'open /editor/photo-gallery/photo-preview?photoId=';
const single = 'open /editor/presentation/single-photo-selection/photo-preview?photoId=';
const problem = "Photo's width (17000) is greater than max value (16500)";

test.each<[string, Situation, string[], number]>([
  ['a tap chooses a photo', { action: 'onPress' }, [], 1],
  ['a tap keeps several copies and opens the photo', { action: 'onPress', copies: 3 }, [`${gallery}small`], 3],
  ['a long press chooses the photo that it opens', { action: 'onLongPress' }, [`${gallery}small`], 1],
  ['a long press on a chosen photo adds none', { action: 'onLongPress', copies: 1 }, [`${gallery}small`], 1],
  ['a tap on an unusable photo says why', { action: 'onPress', photo: 'huge' }, [problem], 0],
  ['a tap lets go of an unusable photo', { action: 'onPress', photo: 'huge', copies: 1 }, [], 0],
  ['a long press opens an unusable photo too', { action: 'onLongPress', photo: 'huge' }, [`${gallery}huge`], 0],
  [
    'a tap puts the photo into the slot',
    { action: 'onPress', isSingle: true },
    ['boxes', 'event', 'replace', 'start for the albums', 'at the albums', 'back'],
    0,
  ],
  [
    'two quick taps do so once',
    { action: 'onPress', isSingle: true, times: 2 },
    ['boxes', 'event', 'replace', 'start for the albums', 'at the albums', 'back'],
    0,
  ],
  [
    'a photo that cannot be searched stays out, and can be tried again',
    { action: 'onPress', isSingle: true, isSearchBroken: true, triesAgain: true },
    ['error', 'error'],
    0,
  ],
  [
    'a search that fails late does not cost the next choice of its photo',
    { action: 'onPress', isSingle: true, times: 2, comesBack: true },
    ['boxes', 'error', 'event', 'replace', 'start for the albums', 'at the albums', 'back'],
    0,
  ],
  ['a long press only shows a photo for the slot', { action: 'onLongPress', isSingle: true }, [`${single}small`], 0],
])('%s', async (_title, situation, expected, copies) => {
  expect(await press(situation)).toBe(copies);
  expect(steps).toEqual(expected);
});
