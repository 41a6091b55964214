/*
 * Checks that a project survives being saved and opened again, together with its parameter sets
 * and its photos. The helper open builds a document with one parameter set per entry of
 * slideCopies, and returns the project along with the photo map and the presentation it depends
 * on. Tests change those two afterwards to play a device that hides photos or slots that show
 * them. Reopening goes through JSON text, so nothing can pass from one project to the next except
 * what was saved.
 */
import { beforeAll, expect, test } from 'vitest';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import { BindUtil } from '@/engine/base/BindUtil';
import { ProductType } from '@/engine/constants/ProductType';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { RegisterClasses } from '@/engine/registration/RegisterClasses';
import { Project } from './Project';
import { ProjectPhotos } from './ProjectPhotos';

beforeAll(() => RegisterClasses.register());

/**
 * Going through text gives objects that share nothing with the document passed in, even when that
 * is an already deserialized one.
 */
const read = (document: unknown) => BindUtil.deserialize<ProjectData>(JSON.stringify(document));

function open({ slideCopies = [{}], selectedPhotosMap = [] as unknown[], devicePhotos = [] as string[] } = {}) {
  const document = read({
    __type: 'ProjectData',
    id: 'project',
    params: slideCopies.map((copies) => ({ __type: 'ProjectParamsData', slideCopies: copies })),
    projectSave: {
      __type: 'ProjectSaveData',
      extraData: { __type: 'ProjectExtraData', selectedPhotosMap, sourceOfProject: 'standard' },
    },
  });
  const syncedPhotos = new Map(devicePhotos.map((id) => [id, { id, width: 4000, height: 3000 } as DevicePhoto]));
  const projectPhotos = new ProjectPhotos({ sync: { syncedPhotos } });
  // The save reads this object at the time of saving, so a test may fill in the used photos after
  // the project is built.
  const presentation = { uniquePhotosUsed: [] as string[] };
  const project = new Project(document, { projectPhotos, presentation });
  return { document, project, projectPhotos, presentation, syncedPhotos };
}

test('a print that has moved to another format is ordered in that format only', () => {
  const { document, project } = open({ slideCopies: [{ a: 2, b: 1 }, { c: 4 }] });
  const [first, second] = project.parameterSets;
  expect(project.getParametersBySlideId('c')).toBe(second);
  // Slide b leaves the first set here and joins the second one below, with its single copy.
  first!.slideRefs = new Map([['a', 2]]);
  second!.slideRefs = new Map([
    ['b', 1],
    ['c', 4],
  ]);

  expect(project.toServerJSON()).toBe(document);
  const again = new Project(read(document), {
    projectPhotos: new ProjectPhotos({ sync: { syncedPhotos: new Map() } }),
    presentation: null,
  });
  expect(again.parameterSets.map(({ slideRefs }) => [...slideRefs])).toEqual([
    [['a', 2]],
    [
      ['b', 1],
      ['c', 4],
    ],
  ]);
  // The lookup by slide is built when a document is read, so the move is checked on the reopened
  // project.
  expect(again.getParametersBySlideId('b')).toBe(again.parameterSets[1]);
});

test('slides that are in no set belong to the first one', () => {
  const { project } = open({ slideCopies: [{ a: 1 }, { b: 1 }] });
  // No id, an empty id and an unknown id all fall back to the first set.
  expect([undefined, '', 'new'].map((id) => project.getParametersBySlideId(id))).toEqual(
    Array.from({ length: 3 }, () => project.globalParameters),
  );
});

test('a slide keeps at least one copy', () => {
  const { globalParameters } = open({ slideCopies: [{ a: 1 }] }).project;
  globalParameters.decreaseSlideRefQuantity('a');
  // Decreasing a slide that the set doesn't hold must not add it, whereas increasing it below
  // starts it at 1.
  globalParameters.decreaseSlideRefQuantity('new');
  expect([...globalParameters.slideRefs]).toEqual([['a', 1]]);
  globalParameters.increaseSlideRefQuantity('new');
  expect(globalParameters.getSlideRefQuantity('new')).toBe(1);
});

test('photos that slots show are saved with their size also while the device hides them', () => {
  const first = open({ devicePhotos: ['seen', 'hidden', 'unused'] });
  const [seen, hidden] = ['seen', 'hidden', 'unused'].map((id) => first.projectPhotos.add(id));
  // The third photo is left out: no slot shows it and the device will hide it, so the save drops
  // it.
  first.presentation.uniquePhotosUsed = [seen!, hidden!];
  first.syncedPhotos.delete('hidden');
  first.syncedPhotos.delete('unused');
  // The size comes from what was remembered when the photo was added, as the device no longer
  // lists it.
  expect(first.projectPhotos.getSize(hidden!)).toEqual({ width: 4000, height: 3000 });

  const { selectedPhotosMap } = read(first.project.toServerJSON()).projectSave.extraData;
  const second = open({ selectedPhotosMap: selectedPhotosMap.toArray() });
  // Opening a project doesn't fill the photos by itself; the saved entries have to be handed over.
  // This second device has no photos at all, so both sizes come from the save.
  second.projectPhotos.updateFromJSON(second.project.projectSave!.selectedPhotosMap);
  expect(second.projectPhotos.getIds()).toEqual(['seen', 'hidden']);
  expect(second.projectPhotos.getId(hidden!)).toBe('hidden');
  expect(second.projectPhotos.getSize(hidden!)).toEqual({ width: 4000, height: 3000 });
});

test('a new document replaces the sets, and the project stays the same', () => {
  const { project } = open({ slideCopies: [{ a: 1 }] });
  project.updateFromJSON(open({ slideCopies: [{ b: 1 }, { a: 3 }] }).document);
  // Slide a was in the first set with 1 copy and is now in the second with 3, so a lookup left
  // from the old document would answer 1.
  expect(project.getParametersBySlideId('a').getSlideRefQuantity('a')).toBe(3);
  expect(project.globalParameters.getWorkspaceBySlideIndex(0, ProductType.PRINTS)).toBeNull();
});
