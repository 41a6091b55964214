/*
 * Checks what a project built fresh from another theme takes over from the old project: photos,
 * written words, events and crops. `prepare` builds the two projects, and the merge reads the old
 * one and writes into the fresh one, so expectations about the fresh one's own content are
 * recorded before it. Flags say which part got the new theme, and they must match the slide a test
 * looks at: slide 0 is the cover of a book, later ones its block. The last test checks the rule
 * for keeping a crop on its own, without projects.
 */
import { beforeAll, expect, test } from 'vitest';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { MergeThemePreservingImageRectUtil } from './MergeThemePreservingImageRectUtil';
import { MergeThemeStrategyActions } from './MergeThemeStrategyActions';

beforeAll(setUpSampleEngine);

/**
 * Spread first in each call, so a test names just the part that changed and the other flags stay
 * false.
 */
const unchanged = { themeChanged: false, coverThemeChanged: false, blockThemeChanged: false };
const slotsOf = (slide: SlideData | undefined) =>
  slide?.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE) ?? [];
const photosOf = ({ presentation }: EditorSegments) =>
  presentation.slides.map((slide) => slotsOf(slide).map(({ fileData }) => fileData?.id ?? ''));

/** A book or calendar with the photos "0-0", "0-1" … by slide and slot, and the same project fresh from a new theme. */
async function prepare(group: 'photobook' | 'calendar') {
  // Only the old project gets named photos, so a name such as "2-1" found in the fresh one must
  // have come through the merge.
  const [old, fresh] = [await createSampleProject(group, 'porto'), await createSampleProject(group, 'sahara')];
  old.presentation.slides.forEach((slide, i) =>
    slotsOf(slide).forEach(({ id }, j) =>
      ContentImageActions.setFileDataWithoutSmartCrop(id, `${i}-${j}`, RepositoryName.USER_MEDIA, old),
    ),
  );
  return { old, fresh };
}

test.each([
  ['its cover', { coverThemeChanged: true }, (index: number) => index === 0],
  ['its block', { blockThemeChanged: true }, (index: number) => index > 0],
  ['no part', {}, () => false],
])('a book with a new theme for %s gets the photos back there, and only there', async (_part, flags, isMerged) => {
  const { old, fresh } = await prepare('photobook');
  // The merge writes into `fresh`, so its own photos have to be noted before.
  const before = photosOf(fresh);
  MergeThemeStrategyActions.mergeForWebUserEditor({ ...unchanged, ...flags, oldAppModels: old }, fresh);
  // Merged slides are compared with the old slide at the same index, which works as long as the
  // two sample themes have equally many slots there.
  expect(photosOf(fresh)).toEqual(before.map((photos, i) => (isMerged(i) ? photosOf(old)[i] : photos)));
});

/** A letter for each slot: a capital for a customer's photo, a small one for a theme's picture, a dot for an empty one. */
function layOut(segments: EditorSegments, slots: string): SlideData {
  // Slide 1 is the first one after the cover, so the merges of these layouts need
  // `blockThemeChanged`.
  const slide = segments.presentation.slides.get(1)!;
  slotsOf(slide).forEach((slot) => slide.components.remove(slot));
  for (const photo of slots) {
    const { id } = AddRemoveComponentAction.addByName(segments, SlideCompType.CONTENT_IMAGE, slide.id);
    // Compares character codes: "B" (66) comes before "a" (97), "y" (121) after it. The dot (46)
    // also falls on the user side, but the next line gives it no file.
    const repository = photo < 'a' ? RepositoryName.USER_MEDIA : RepositoryName.THEME_PHOTO;
    if (photo !== '.') ContentImageActions.setFileData(id, photo, repository, segments);
  }
  return slide;
}

// The columns are the old slots, those of the new design, and the result. For "AB" and "y.." the
// two empty slots take both photos, so "y" stays: "yAB". For "A.CD" and three slots, keeping the
// gap would cost a photo, so they close up to "ACD". For "ABC" and ".y" two slots take A and B,
// and C is dropped.
test.each([
  ['photos stay where they are', 'A.C', '...', 'A.C'],
  ['the picture of the old theme goes', 'xB', '..', '.B'],
  ['that of the new one stays while there is other room', 'AB', 'y..', 'yAB'],
  ['that of the new one stays in an empty place', '.B', 'y.', 'yB'],
  ['the picture of the new theme gives way to a photo', 'AB', 'y.', 'AB'],
  ['an empty place costs no photo its own', 'A.CD', '...', 'ACD'],
  ['an old picture costs no photo its own', 'xB', 'y', 'B'],
  ['only surplus photos are dropped', 'ABC', '.y', 'AB'],
])('with a new theme, %s', async (_, before, design, after) => {
  const { old, fresh } = await prepare('photobook');
  layOut(old, before);
  const slide = layOut(fresh, design);
  MergeThemeStrategyActions.mergeForWebUserEditor({ ...unchanged, blockThemeChanged: true, oldAppModels: old }, fresh);
  const photos = slotsOf(slide).map(({ fileData }) => fileData?.id ?? '.');
  expect(photos.join('')).toBe(after);
});

// In the first case label 0 brings "Lofoten"; label 1 is locked and keeps "Sahara"; label 2 was
// empty and keeps "Summer"; label 3 brings "For Dad". In the second, the first old text equals its
// `readyMadeText` and so claims no place, which leaves the single label to "Dad".
test.each<[string, Partial<VarnelLabelData>[], Partial<VarnelLabelData>[], string[]]>([
  [
    'stay, text by text; whatever nobody wrote in or can edit is as the theme has it',
    [{ text: 'Lofoten' }, { text: 'Porto', state: SlideCompState.LOCKED }, { text: '' }, { text: 'For Dad' }],
    [{ text: '' }, { text: 'Sahara', state: SlideCompState.LOCKED }, { text: 'Summer' }, { text: 'For you' }],
    ['Lofoten', 'Sahara', 'Summer', 'For Dad'],
  ],
  [
    'take the place of ready-made ones where there are fewer texts',
    [{ text: 'The best of all', readyMadeText: 'The best of all' }, { text: 'Dad' }],
    [{ text: 'Hello' }],
    ['Dad'],
  ],
])('written words %s', async (_, before, design, after) => {
  const { old, fresh } = await prepare('photobook');
  const write = ({ presentation }: EditorSegments, labels: Partial<VarnelLabelData>[]) => {
    const { components } = presentation.slides.get(0)!;
    // Labels at the same position get the same id in both projects. The comparison below covers
    // all labels of the slide, so the sample cover must have none of its own.
    labels.forEach((fields, i) => components.push(Object.assign(new VarnelLabelData(), { id: `label ${i}` }, fields)));
  };
  write(old, before);
  write(fresh, design);
  MergeThemeStrategyActions.mergeForWebUserEditor({ ...unchanged, coverThemeChanged: true, oldAppModels: old }, fresh);
  const labels = fresh.presentation.slides.get(0)!.getAllComponentOfType<VarnelLabelData>(SlideCompType.VARNEL_LABEL);
  expect(labels.map(({ text }) => text)).toEqual(after);
});

test("the customer's events replace those of the theme, and a crop stays in a slot of the same shape", async () => {
  const { old, fresh } = await prepare('calendar');
  const event = Object.assign(new UserCelebrationData(), { text: 'Birthday', month: 2, day: 14 });
  old.presentation.additionalFields.userCelebrations.push(event);
  const [slot] = slotsOf(old.presentation.slides.get(3));
  const { imageRect } = slot!;
  // Half the size in both directions keeps the shape of the crop, while the shifted place tells it
  // from one worked out anew for the slot.
  Object.assign(imageRect, { x: 0.1, y: 0.05, width: imageRect.width / 2, height: imageRect.height / 2 });

  MergeThemeStrategyActions.mergeForWebUserEditor({ ...unchanged, themeChanged: true, oldAppModels: old }, fresh);
  const { userCelebrations } = fresh.presentation.additionalFields;
  expect(userCelebrations.toArray()).toEqual([event]);
  // The event has to be a copy; a shared object would carry later edits of the new project into
  // the old one.
  expect(userCelebrations.get(0)).not.toBe(event);
  const [merged] = slotsOf(fresh.presentation.slides.get(3));
  for (const side of ['x', 'y', 'width', 'height'] as const) {
    expect(merged!.imageRect[side]).toBeCloseTo(imageRect[side], 6);
  }
});

test.each([
  [1, 1.1, true],
  [1, 1.15, true],
  [1, 1.151, false],
  [2, 1.7, true],
  [0, 1, false],
])('the crop of a slot of the shape %d is kept in the shape %d: %s', (oldRatio, newRatio, isKept) => {
  // Both pages are the same square and the slots have height 1, so the width alone is the shape
  // being compared.
  const page = { x: 0, y: 0, width: 100, height: 100 };
  const slotOf = (width: number) => Object.assign(new ContentImageData(), { width, height: 1 });
  const pair = { oldImage: slotOf(oldRatio), newImage: slotOf(newRatio) };
  const pages = { oldWorkspaceRectMM: page, newWorkspaceRectMM: page };
  expect(MergeThemePreservingImageRectUtil.shouldPreserveImageRect({ ...pair, ...pages })).toBe(isKept);
});
