/*
 * Checks two things on sample projects: which edits to a cloned photobook count as new block pages
 * or a new block theme, and how the slides of a calendar move when its first month changes. Both
 * tests alter their project in place, so each makes its own.
 */
import { beforeAll, expect, test } from 'vitest';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { BindUtil } from '@/engine/base/BindUtil';
import { AttributeId } from '@/engine/constants/AttributeId';
import { CalendarReorderActions } from './CalendarReorderActions';
import { ThemeInternallyChangeDetectionUtil } from './ThemeInternallyChangeDetectionUtil';
import { WorkspaceInternallyChangeDetectionUtil } from './WorkspaceInternallyChangeDetectionUtil';

beforeAll(setUpSampleEngine);

test('a new theme is one with another id; new pages are those that differ in anything', async () => {
  const { project: oldProjectData, productFamily } = await createSampleProject('photobook');
  // Without a clone both sides would be one object, and no edit could ever make them differ.
  const newProjectData = BindUtil.cloneAFDataObject(oldProjectData);
  const change = { isExistingProjectWhichWasAlreadyLoaded: true, newProjectData, oldProjectData };
  const detect = () => {
    const workspaceChanged = WorkspaceInternallyChangeDetectionUtil.hasBlockWorkspaceChanged(change);
    const themeChange = { ...change, workspaceChanged, productFamily };
    return [workspaceChanged, ThemeInternallyChangeDetectionUtil.hasBlockThemeChanged(themeChange).hasChanged];
  };
  expect(detect()).toEqual([false, false]);
  newProjectData.blockWorkspace!.pages.get(0)!.width += 10;
  expect(detect()).toEqual([true, false]);
  // The page is still 10 wider than in the old project; the flag makes that difference count for
  // the theme as well.
  newProjectData.blockWorkspace!.reloadDesignOnWorkspaceChange = true;
  expect(detect()).toEqual([true, true]);
  newProjectData.blockWorkspace!.reloadDesignOnWorkspaceChange = false;
  newProjectData.blockTheme!.id = 'other';
  expect(detect()).toEqual([true, true]);
  expect(WorkspaceInternallyChangeDetectionUtil.hasCoverWorkspaceChanged(change)).toBe(false);
});

test("a calendar that starts in November begins with the design's November", async () => {
  const calendar = await createSampleProject('calendar');
  const { slides } = calendar.presentation;
  // Marks each slide with its first position, so that the order can be read back after the move: 0
  // is the cover, 1 to 12 are January to December.
  slides.forEach((slide, month) => Object.assign(slide, { creationTime: month }));
  const attribute = calendar.productFamily.getAttribute(AttributeId.STARTING_MONTH)!;
  // The ids of the values parse as dates, and months count from 0, so 10 is November.
  const november = attribute.values.find(({ id }) => new Date(id).getUTCMonth() === 10)!;
  attribute.setSelectedValue(november.id);

  CalendarReorderActions.reorderSlidesToMatchMonths(calendar);
  expect(slides.pluck('creationTime')).toEqual([0, 11, 12, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
});
