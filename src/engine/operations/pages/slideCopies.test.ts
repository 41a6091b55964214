/*
 * Checks how the ordered quantities of prints follow the slides and formats of a project. Each
 * format is one entry in the project's params with its own list of slide copies, and a slide
 * should be ordered in one format at a time. The tests put copies straight into these lists, run a
 * sync or an action, and compare what the server would be sent.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductType } from '@/engine/constants/ProductType';
import { sampleSegments } from '@/engine/geometry/sampleSegments';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { MobileSlideUtil } from './MobileSlideUtil';
import { ProjectActions } from './ProjectActions';

const [slide0, slide1, slide2] = ['slide0', 'slide1', 'slide2'];
let prints: EditorSegments;

/** Three prints in two formats, none ordered yet. */
beforeEach(() => {
  prints = sampleSegments({ attributeValues: { format: 's' } }, { productType: ProductType.PRINTS, slideCount: 3 });
  prints.project.params.push(Object.assign(new ProjectParamsData(), { attributeValues: { format: 'l' } }));
});

/**
 * `format` is a position in the params: 0 is the format `s`, 1 is `l`.
 */
const order = (format: number, ...copies: [slideId: string, quantity: number][]) =>
  prints.project.params.get(format)!.slideCopiesAF.pushArray(copies.map((copy) => new SlideCopyData(...copy)));
const ordered = () => prints.project.params.map((params) => params.getSlideCopiesForServer());

test('every slide is ordered, nothing else is, and the later of two formats wins', () => {
  order(0, [slide0, 2], [slide1, 3], ['gone', 9]);
  order(1, [slide1, 5]);
  MobileSlideUtil.syncSlideCopiesWithSlides(prints.project, prints.presentation);
  // `slide1` keeps the 5 of the later format and loses its 3, `gone` matches no slide and is
  // dropped, and `slide2`, ordered nowhere, gets one copy in the first format.
  expect(ordered()).toEqual([{ [slide0]: 2, [slide2]: 1 }, { [slide1]: 5 }]);
});

test('a slide moves to the format that it is ordered in, and an empty format goes', () => {
  order(0, [slide0, 2], [slide1, 3]);
  order(1, [slide2, 1]);
  ProjectActions.addSlideCopyToProject({ format: 'l' }, slide0, prints.project);
  // The quantity does not move along: `slide0` had 2 copies in `s` and starts with 1 in `l`.
  expect(ordered()).toEqual([{ [slide1]: 3 }, { [slide2]: 1, [slide0]: 1 }]);
  ProjectActions.removeSlideCopyFromProject(slide1, prints.project);
  // `slide1` was the last copy in `s`, so that entry leaves the params and `l` becomes the first.
  expect(ordered()).toEqual([{ [slide2]: 1, [slide0]: 1 }]);
});

test('an unknown format orders nothing, and is reported', () => {
  const handleEvent = vi.spyOn(YolEditorEventLogger, 'handleEvent');
  ProjectActions.addSlideCopyToProject({ format: 'xl' }, slide0, prints.project);
  expect(ordered()).toEqual([{}, {}]);
  expect(handleEvent).toHaveBeenCalledWith(
    expect.objectContaining({ event: 'Project does not contain param with required attributes', showToUser: true }),
  );
});
