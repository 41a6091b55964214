import { beforeAll, describe, expect, test } from 'vitest';
import { sampleGroups, sampleProject } from '../../../../backend/designs/sampleProject';
import { BindUtil } from '@/engine/base/BindUtil';
import { G } from '@/engine/migration/G';
import type { MigrationContext } from '@/engine/migration/MigrationManager';
import type { StoredDocument } from '@/engine/migration/tools/MigrationToolBase';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import { createStoredLayout } from './createStoredLayout';
import { createStoredPresentation } from './createStoredPresentation';

type Component = {
  id: string;
  type: string;
  x: number;
  y: number;
  width: number;
  height: number;
  rotation: number;
  text?: string;
  assetId?: string;
  fileData?: { id: string };
  imageRect?: { x: number; y: number; width: number; height: number };
};
type Background = { fileData: { id: string } | null; imageRect: { height: number | null } };
type Presentation = {
  version: number;
  slides: { components: Component[]; background: { primary: Background; secondary: Background } }[];
  globalComponents: Component[];
  additionalFields: { __type: string; userCelebrations: { text: string; decoratorColor: string }[] };
};

beforeAll(() => {
  const clock = { now: () => new Date(0), after: () => () => {} };
  YolEditorInitializer.init({ channel: { uri: '', clock }, getPhotoInfo: () => null, storeName: '' });
});

/** As it is when a stored project is opened: plain JSON, with the workspaces inside the parameters. */
const context = {
  project: { __type: 'ProjectData', params: [{ workspace: { pages: [{ width: 200, height: 300 }] } }] },
  productFamily: { __type: 'ProductFamily', productType: 'calendar', dpi: 300 },
};

/** What the customer made or chose, and where it stands. */
function content({ slides, globalComponents, additionalFields }: Presentation) {
  return {
    components: slides.map((slide) => slide.components.map(describeComponent)),
    backgrounds: slides.map(({ background }) =>
      [background.primary, background.secondary].map(({ fileData, imageRect }) => [fileData?.id, imageRect.height]),
    ),
    globals: globalComponents.map(({ id, type }) => `${id} ${type}`).toSorted(),
    fields: additionalFields.__type,
    celebrations: additionalFields.userCelebrations.map(({ text, decoratorColor }) => [text, decoratorColor]),
  };
}

function describeComponent({ type, x, y, width, height, rotation, text, assetId, fileData, imageRect }: Component) {
  return { type, place: [x, y, width, height, rotation], holds: text ?? assetId ?? fileData?.id, crop: imageRect };
}

/** Opens a stored presentation as objects and answers the text that a save would write. */
async function openAndSave(stored: StoredDocument, { project, productFamily }: MigrationContext): Promise<string> {
  const migrated = await G.yolMigrationTool.migratePresentation(stored, { project, productFamily });
  const presentation = BindUtil.initDeserializedObject<PresentationModel>(migrated);
  expect(presentation).toBeInstanceOf(PresentationModel);
  G.yolMigrationTool.runAdditionalRuntimeMigrationForExistedProject(presentation);
  return JSON.stringify(presentation);
}

const componentIds = ({ slides }: Presentation) => slides.map(({ components }) => components.map(({ id }) => id));

function numbersIn(value: unknown): number[] {
  if (typeof value === 'number') return [value];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(numbersIn) : [];
}

const current = createStoredPresentation(103) as unknown as Presentation;

describe.each([
  ['taken whole, as from a theme', (document: object) => document],
  ['cut down, as from the back end', (document: object) => ApiUtil.simplifyPresentationModelResponse({ ...document })],
])('a presentation %s', (_source, receive) => {
  test.each([0, 4, 11, 14, 26, 39, 46, 59, 72, 83, 91, 96, 103])(
    'of version %i opens with what the customer made, and opens again unchanged after a save',
    async (version) => {
      const saved = await openAndSave(receive(createStoredPresentation(version)) as StoredDocument, context);
      expect(await openAndSave(JSON.parse(saved) as StoredDocument, context)).toBe(saved);
      const migrated = JSON.parse(saved) as Presentation;
      expect(migrated.version).toBe(103);

      const expected = content(current);
      if (version < 8) expected.celebrations = [];
      // Backgrounds once lost their crop on purpose: it is made anew when the project is opened.
      if (version < 16) for (const image of expected.backgrounds.flat()) image[1] = null;
      // Calendars came to the format one by one.
      if (version < 39) expected.globals = expected.globals.filter((name) => !name.startsWith('month-row'));
      if (version < 83) expected.globals = expected.globals.filter((name) => !name.startsWith('week-grid'));
      expect(content(migrated)).toEqual(expected);
      expect(numbersIn(migrated).filter((number) => !Number.isFinite(number))).toEqual([]);
    },
  );
});

test.each([0, 4, 14, 45, 46, 59, 96, 103])('a layout of version %i keeps its components', (version) => {
  const layout = G.migrationManager.migrateLayout(createStoredLayout(version), context) as unknown as {
    components: Component[];
  };
  expect(layout).toMatchObject({ __type: 'LayoutData', originalDiagonalLength: 1500, version: 103 });
  const expected = createStoredLayout(103).components as unknown as Component[];
  expect(layout.components.map(describeComponent)).toEqual(expected.map(describeComponent));
});

describe.each(['porto', 'nordlys'] as const)('with the theme "%s"', (theme) => {
  test.each(sampleGroups)('the designs of a %s open, and open again unchanged after a save', async (group) => {
    const { designs, ...sample } = sampleProject(group, theme);
    for (const design of designs) {
      const idsBefore = componentIds(design as unknown as Presentation);
      const saved = await openAndSave(design, sample);
      expect(await openAndSave(JSON.parse(saved) as StoredDocument, sample)).toBe(saved);
      expect(componentIds(JSON.parse(saved) as Presentation)).toEqual(idsBefore);
    }
  });
});
