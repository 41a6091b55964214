/*
 * Checks that closing a tutorial hides it at once, and that just a declined one stays hidden for a
 * second controller reading the same storage.
 */
import { expect, test } from 'vitest';
import { KeyValueStorageService } from '@/services/storage/KeyValueStorageService';
import { EditorTutorials } from './EditorTutorials';

test('a tutorial that is closed comes back with the next start, unless that was declined', () => {
  const storage = new KeyValueStorageService();
  const startApp = () => new EditorTutorials({ storage });
  const getShown = (tutorials: EditorTutorials) => [
    tutorials.shouldShowImageActionsTutorial,
    tutorials.shouldShowSlidesOrderTutorial,
  ];

  const first = startApp();
  expect(getShown(first)).toEqual([true, true]);
  // Nothing is saved without the tick, so the next start shows this one again.
  first.setImageActionsTutorialAsAlreadySeen(false);
  first.setSlidesOrderTutorialAsAlreadySeen(true);
  expect(getShown(first)).toEqual([false, false]);
  expect(getShown(startApp())).toEqual([true, false]);
});
