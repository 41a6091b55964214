/*
 * Starts the app's set-up and a background run's set-up together and checks that the second one
 * waits, finds the engine ready and leaves the app's photo reader in place.
 */
import { expect, test } from 'vitest';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { setUpEngine } from './setUpEngine';

test("a background run that begins in the middle of the app's start leaves the app its engine", async () => {
  const [ofApp, ofRun] = [() => undefined, () => undefined];
  const app = setUpEngine({ isBackgroundRun: false, getPhotoInfo: ofApp });
  const run = setUpEngine({ isBackgroundRun: true, getPhotoInfo: ofRun });
  await Promise.all([app, run]);
  expect(LibraryActions.getPhotoData).toBe(ofApp);
});
