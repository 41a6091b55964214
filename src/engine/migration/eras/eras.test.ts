import { describe, expect, test } from 'vitest';
import { MigrationManager } from '@/engine/migration/MigrationManager';
import type { StoredDocument } from '@/engine/migration/tools/MigrationToolBase';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import { createStoredPresentation } from './createStoredPresentation';

type Component = { id: string; type: string; text?: string; assetId?: string; fileData?: object; imageRect?: object };
type Background = { fileData: { id: string } | null };
type Presentation = {
  version: number;
  slides: { components: Component[]; background: { primary: Background; secondary: Background } }[];
  globalComponents: Component[];
  additionalFields: { __type: string; userCelebrations: { text: string; decoratorColor: string }[] };
};

const manager = new MigrationManager(false, () => {});
/** As it is when a stored project is opened: plain JSON, with the workspaces inside the parameters. */
const context = {
  project: { __type: 'ProjectData', params: [{ workspace: { pages: [{ width: 200, height: 300 }] } }] },
  productFamily: { __type: 'ProductFamily', productType: 'calendar', dpi: 300 },
};

/** What the customer made or chose. */
function content({ slides, globalComponents, additionalFields }: Presentation) {
  const components = slides.flatMap((slide) => slide.components);
  return {
    photos: components
      .filter(({ type }) => type === 'contentImage')
      .map(({ fileData, imageRect }) => [fileData, imageRect]),
    texts: components.filter(({ type }) => type === 'varnelLabel').map(({ text }) => text),
    cliparts: components.filter(({ type }) => type === 'clipart').map(({ assetId }) => assetId),
    others: components.filter(({ type }) => /ellipse|roundedRectangle|coloredRect/.test(type)).map(({ id }) => id),
    backgrounds: slides.map(({ background }) => [background.primary.fileData?.id, background.secondary.fileData?.id]),
    globals: globalComponents.map(({ id, type }) => `${id} ${type}`).toSorted(),
    fields: additionalFields.__type,
    celebrations: additionalFields.userCelebrations.map(({ text, decoratorColor }) => [text, decoratorColor]),
  };
}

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
    'of version %i keeps what the customer made',
    (version) => {
      const stored = receive(createStoredPresentation(version)) as StoredDocument;
      const migrated = manager.migrateRawPresentation(stored, context) as Presentation;
      expect(migrated.version).toBe(103);

      const expected = content(current);
      if (version < 8) expected.celebrations = [];
      // Calendars came to the format one by one.
      if (version < 39) expected.globals = expected.globals.filter((name) => !name.startsWith('month-row'));
      if (version < 83) expected.globals = expected.globals.filter((name) => !name.startsWith('week-grid'));
      expect(content(migrated)).toEqual(expected);
      expect(numbersIn(migrated).filter((number) => !Number.isFinite(number))).toEqual([]);
    },
  );
});
