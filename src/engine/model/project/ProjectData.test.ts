import { expect, test } from 'vitest';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { ProjectData } from './ProjectData';
import { ProjectParamsActions } from './ProjectParamsActions';
import { ProjectParamsData } from './ProjectParamsData';
import { SlideCopyData } from './SlideCopyData';
import { ThemeData } from './ThemeData';

[ProjectData, ProjectParamsData].forEach((dataClass) => ClassRegistry.registerClass(dataClass));

function projectWith(...slideCopies: Record<string, number>[]): ProjectData {
  const project = new ProjectData();
  for (const copies of slideCopies) {
    const stored = { __type: 'ProjectParamsData', slideCopies: copies };
    project.params.push(BindUtil.initDeserializedObject<ProjectParamsData>(stored));
  }
  return project;
}

const copiesOf = (project: ProjectData) => project.params.map((params) => params.getSlideCopiesForServer());

test('a project has the workspaces, themes, skins and settings of its first combination', () => {
  const { recordClasses } = ProjectParamsData;
  const parts = Object.keys(recordClasses) as (keyof typeof recordClasses)[];
  const project = new ProjectData();
  expect(parts.filter((part) => project[part] !== null)).toEqual([]);

  const first = Object.assign(new ProjectParamsData(), Object.fromEntries(parts.map((part) => [part, { id: part }])));
  project.params.push(first, new ProjectParamsData());
  expect(parts.filter((part) => project[part] !== first[part])).toEqual([]);
});

test('slide copies are worked on as a list and go to the back end as the map they came as', () => {
  const stored = JSON.parse('{"b":2,"a":1,"__proto__":3}') as Record<string, number>;
  const [params] = projectWith(stored).params;
  expect(params!.slideCopiesAF.pluck('slideId')).toEqual(['b', 'a', '__proto__']);
  expect(JSON.stringify(params!.getSlideCopiesForServer())).toBe('{"b":2,"a":1,"__proto__":3}');

  params!.slideCopiesAF.push(new SlideCopyData('b', 5));
  expect(params!.getSlideCopiesForServer()).toMatchObject({ b: 5 });
  expect(params!.slideCopies.b).toBe(2);
});

test('a slide belongs to one combination only', () => {
  const project = projectWith({ a: 1, b: 1 }, { c: 1 });
  const [first, second] = project.params;

  ProjectParamsActions.addSlideCopiesAfToParam(new SlideCopyData('a', 4), second!, project);
  expect(copiesOf(project)).toEqual([{ b: 1 }, { c: 1, a: 4 }]);

  // The list handed over is the one that loses its entries.
  ProjectParamsActions.addSlideCopiesAfToParam(second!.slideCopiesAF, first!, project);
  expect(copiesOf(project)).toEqual([{ b: 1, c: 1, a: 4 }, {}]);

  ProjectParamsActions.removeSlideCopyAfFromParams('c', project);
  ProjectParamsActions.removeSlideCopyAfFromParams('c', null);
  expect(copiesOf(project)).toEqual([{ b: 1, a: 4 }, {}]);
});

test('a copy of a combination has each slide copy once', () => {
  const copy = BindUtil.cloneAFDataObject(projectWith({ a: 2 }).params.get(0)!);
  expect(copy.slideCopiesAF.map(({ slideId, quantity }) => [slideId, quantity])).toEqual([['a', 2]]);
});

test('what is stored in place of a part or a map counts as none', () => {
  const stored = { __type: 'ProjectParamsData', workspace: 5, theme: [], slideCopies: [], attributeValues: null };
  const params = BindUtil.initDeserializedObject<ProjectParamsData>(stored);
  expect(params).toMatchObject({ workspace: null, theme: null, slideCopies: {}, attributeValues: {} });
  expect(params.slideCopiesAF.length).toBe(0);
});

test('a part of an unknown kind serves like any other and keeps its name', () => {
  const stored = { __type: 'ProjectParamsData', theme: { __type: 'HologramThemeData', id: 't', depth: 3 } };
  const { theme } = BindUtil.initDeserializedObject<ProjectParamsData>(stored);
  expect(theme!.getTags('layout').length).toBe(0);
  expect(JSON.parse(JSON.stringify(theme))).toMatchObject(stored.theme);
});

test('a stored "workspace" on a project does not hide the accessor', () => {
  const project = BindUtil.initDeserializedObject<ProjectData>({
    __type: 'ProjectData',
    id: '7',
    workspace: { id: 'x' },
  });
  expect(project.id).toBe('7');
  expect(project.workspace).toBeNull();
});

test('a theme hands out its own tag lists and refuses categories it has none for', () => {
  const theme = new ThemeData();
  expect(theme.getTags('layout')).toBe(theme.layoutTags);
  expect(() => theme.getTags('smartPageProposition')).toThrow(
    "ThemeData.getTags - this category of assets doesn't exist, category: smartPageProposition",
  );
});
