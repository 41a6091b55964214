import { beforeAll, describe, expect, test } from 'vitest';
import { sampleGroups, sampleProject } from '../../../../backend/designs/sampleProject';
import { BindUtil } from '@/engine/base/BindUtil';
import { G } from '@/engine/migration/G';
import type { MigrationContext } from '@/engine/migration/MigrationManager';
import type { StoredDocument } from '@/engine/migration/tools/MigrationToolBase';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import { monthRow } from './calendars';
import { createStoredLayout } from './createStoredLayout';
import { createStoredPresentation, emptyProjectSettings } from './createStoredPresentation';
import { latestVersion } from './latestVersion';
import { Era } from './Era';

beforeAll(() => {
  const clock = { now: () => new Date(0), after: () => () => {} };
  YolEditorInitializer.init({ channel: { uri: '', clock }, getPhotoInfo: () => null, storeName: '' });
});

/** As it is when a stored project is opened: plain JSON, with the workspaces inside the parameters. */
const context = {
  project: { __type: 'ProjectData', params: [{ workspace: { pages: [{ width: 200, height: 300 }] } }] },
  productFamily: { __type: 'ProductFamily', productType: 'calendar', dpi: 300 },
};

/** Opens a stored presentation as objects and answers the text that a save would write. */
async function openAndSave(stored: object, { project, productFamily }: MigrationContext): Promise<string> {
  const migrated = await G.yolMigrationTool.migratePresentation(stored as StoredDocument, { project, productFamily });
  const presentation = BindUtil.initDeserializedObject<PresentationModel>(migrated);
  expect(presentation).toBeInstanceOf(PresentationModel);
  G.yolMigrationTool.runAdditionalRuntimeMigrationForExistedProject(presentation);
  return JSON.stringify(presentation);
}

type Identified = { id: string };
const componentIds = (saved: string) =>
  (JSON.parse(saved) as { slides: { components: Identified[] }[] }).slides.map(({ components }) =>
    components.map(({ id }) => id),
  );

/** Lists of slides, components and the like as records by id. */
function parseById(saved: string): object {
  return JSON.parse(saved, (_key, value: unknown) =>
    Array.isArray(value) && value.some((item: Identified | null) => item?.id)
      ? Object.fromEntries(value.map((item: Identified) => [item.id, item]))
      : value,
  ) as object;
}

const noPlace = { x: null, y: null, width: null, height: null };
const topAligned = { weekDayNamesVerticalAlign: 'top', numbersVerticalAlign: 'top', nameDaysVerticalAlign: 'top' };

/**
 * Where a document that was stored between two versions ends with other fields than a present one: its version could
 * not hold them yet, or a step since then had to guess them. All the rest must come through unchanged.
 */
const traces: [from: number, before: number, path: string, fields: object][] = [
  [0, 1, 'additionalFields', { themeId: null }],
  [0, 4, 'slides.*', { backgroundAssetId: 'sand', backgroundAssetId2: 'sea' }],
  [0, 8, 'additionalFields', { userCelebrations: [] }],
  [0, 12, 'slides.*.background.*', { imageFlippedVertically: false }],
  // Measured on the project's page, which a stored project can't give: the photo stays where it is.
  [0, 14, 'slides.*.components.pinned-photo', { edgeDimensions: null }],
  // Backgrounds lost their crop on purpose: it is made anew when the project is opened.
  [0, 16, 'slides.*.background.*.imageRect', noPlace],
  [0, 16, 'slides.*.background.*.positioningData', { horizontalAlign: 'none', verticalAlign: 'none' }],
  [0, 48, 'slides.*.background.*', { id: expect.any(String) }],
  [0, 51, 'slides.*', { groups: [] }],
  [0, 54, 'slides.*.components.photo', { isCalledResetImageRectToFill: true }],
  [0, 54, 'slides.*.components.pinned-photo', { isCalledResetImageRectToFill: true }],
  [0, 68, 'additionalFields', { projectSettings: emptyProjectSettings }],
  [0, 72, 'additionalFields', { usedPhotos: [] }],
  [0, 77, 'slides.*.slideLayoutExtraData', { primaryLayoutAssetId: '' }],
  // Columns went by another name then, which the step that aligns their texts did not know.
  [59, 86, 'globalComponents.month-column.layout', topAligned],
];

/** The records at a path of keys, where "*" stands for every key. */
function recordsAt(document: object, path: string): object[] {
  let records = [document];
  for (const key of path.split('.')) {
    records = records
      .flatMap((record) => (key === '*' ? Object.values(record) : [(record as Record<string, unknown>)[key]]))
      .filter((value) => typeof value === 'object' && value !== null);
  }
  return records;
}

/** What a document of the version ends as, made from the text that a present one ends as. */
function agedBy(version: number, present: string): object {
  const document = parseById(present);
  for (const [from, before, path, fields] of traces) {
    if (version < from || version >= before) continue;
    for (const record of recordsAt(document, path)) Object.assign(record, fields);
  }
  const { globalComponents } = document as { globalComponents: Record<string, object> };
  if (version < 39) delete globalComponents['month-row'];
  if (version < 83) delete globalComponents['week-grid'];
  return document;
}

const versions = [0, 4, 11, 14, 26, 39, 46, 59, 72, 83, 91, 96, 103];

test.each(versions)('a presentation of version %i keeps all that it held, also when it is saved', async (version) => {
  const saved = await openAndSave(createStoredPresentation(version), context);
  expect(await openAndSave(JSON.parse(saved) as object, context)).toBe(saved);
  const present = await openAndSave(createStoredPresentation(103), context);
  expect(parseById(saved)).toEqual(agedBy(version, present));
  expect(componentIds(saved)).toEqual(componentIds(present));
});

test.each(versions)('version %i also when the reply that held it was cut down before', async (version) => {
  const reply = (stored: number) => ApiUtil.simplifyPresentationModelResponse(createStoredPresentation(stored));
  const saved = await openAndSave(reply(version), context);
  expect(await openAndSave(JSON.parse(saved) as object, context)).toBe(saved);
  const present = await openAndSave(reply(103), context);
  // Steps that run after the cut add fields that it takes from present documents.
  expect(parseById(saved)).toMatchObject(agedBy(version, present));
  expect(componentIds(saved)).toEqual(componentIds(present));
});

/** The project that a theme's design is opened for: engine objects, with pages sized for printing. */
function calendarProject(): MigrationContext {
  const sample = sampleProject('calendar');
  const project = BindUtil.initDeserializedObject<ProjectData>(sample.project);
  const productFamily = BindUtil.initDeserializedObject<ProductFamily>(sample.productFamily);
  const { pages, splitType } = project.workspace!;
  pages.forEach((page) => page.initSizeRects(splitType, productFamily.dpi));
  return { project, productFamily };
}

test.each([0, 11, 14, 26])('a design of version %i is measured on the page of its project', async (version) => {
  const design = createStoredPresentation(version);
  design.globalComponents.push(monthRow(new Era(version)));
  const saved = parseById(await openAndSave(design, calendarProject()));
  // Texts of 8 points, centred in their rows, on a page that is 297 mm high.
  expect(recordsAt(saved, 'globalComponents.month-row.layout')).toMatchObject([
    { dayNamesHeight: expect.closeTo(0.97624, 5), dayNumbersHeight: expect.closeTo(0.02399, 5) },
  ]);
  expect(recordsAt(saved, 'slides.second.components.pinned-photo.edgeDimensions')).toMatchObject([
    { horizontalEdges: [{ name: 'left', value: 10, unit: 'mm' }, { name: 'width' }] },
  ]);
  expect(recordsAt(saved, 'slides.*.background.*.positioningData')).toMatchObject(
    Array.from({ length: 4 }, () => ({ horizontalAlign: 'center', verticalAlign: 'middle' })),
  );
});

test.each([0, 4, 14, 45, 46, 59, 96, 103])('a layout of version %i keeps its components', (version) => {
  const { components } = createStoredLayout(version);
  const { id, ...migrated } = G.migrationManager.migrateLayout(createStoredLayout(version), context);
  expect(migrated).toEqual({
    __type: 'LayoutData',
    components: components.map((component) => ({
      ...component,
      type: component.type.replace('varnelLabelSimple', 'varnelLabel'),
      metricDimensions: undefined,
      scaleToOldRatio: false,
    })),
    originalDiagonalLength: 1500,
    version: latestVersion,
  });
  expect(id === 'layout').toBe(version >= 46);
});

describe.each(['porto', 'nordlys'] as const)('with the theme "%s"', (theme) => {
  test.each(sampleGroups)('the designs of a %s open, and open again unchanged after a save', async (group) => {
    const { designs, ...sample } = sampleProject(group, theme);
    for (const design of designs) {
      const idsBefore = componentIds(JSON.stringify(design));
      const saved = await openAndSave(design, sample);
      expect(await openAndSave(JSON.parse(saved) as object, sample)).toBe(saved);
      expect(componentIds(saved)).toEqual(idsBefore);
    }
  });
});
