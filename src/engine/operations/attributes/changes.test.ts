/*
 * Alters a clone of a sample photobook step by step and checks which of its block pages and block
 * theme then count as new against the untouched original.
 */
import { beforeAll, expect, test } from 'vitest';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { BindUtil } from '@/engine/base/BindUtil';
import { ThemeInternallyChangeDetectionUtil } from './ThemeInternallyChangeDetectionUtil';
import { WorkspaceInternallyChangeDetectionUtil } from './WorkspaceInternallyChangeDetectionUtil';

beforeAll(setUpSampleEngine);

test('a new theme is one with another id; new pages are those that differ in anything', async () => {
  const { project: oldProjectData, productFamily } = await createSampleProject('photobook');
  const newProjectData = BindUtil.cloneAFDataObject(oldProjectData);
  const change = { isExistingProjectWhichWasAlreadyLoaded: true, newProjectData, oldProjectData };
  // Reads `change` anew at every call, so it sees the steps below. The theme check takes the
  // answer about the pages as input, which is why that one is worked out first.
  const detect = () => {
    const workspaceChanged = WorkspaceInternallyChangeDetectionUtil.hasBlockWorkspaceChanged(change);
    const themeChange = { ...change, workspaceChanged, productFamily };
    return [workspaceChanged, ThemeInternallyChangeDetectionUtil.hasBlockThemeChanged(themeChange).hasChanged];
  };
  expect(detect()).toEqual([false, false]);
  newProjectData.blockWorkspace!.pages.get(0)!.width += 10;
  expect(detect()).toEqual([true, false]);
  newProjectData.blockWorkspace!.reloadDesignOnWorkspaceChange = true;
  expect(detect()).toEqual([true, true]);
  // With the flag off again, the other id alone has to make the theme new.
  newProjectData.blockWorkspace!.reloadDesignOnWorkspaceChange = false;
  newProjectData.blockTheme!.id = 'other';
  expect(detect()).toEqual([true, true]);
  expect(WorkspaceInternallyChangeDetectionUtil.hasCoverWorkspaceChanged(change)).toBe(false);
});
