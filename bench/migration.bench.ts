import { createStoredPresentation } from '@/engine/migration/eras/createStoredPresentation';
import { MigrationManager } from '@/engine/migration/MigrationManager';
import type { RawPresentation } from '@/engine/migration/repairs/YolMigrationRawFixerBase';
import { MigrationTool_50_FixBadASCIIChars } from '@/engine/migration/tools/MigrationTool_50';
import { YolMigrationStage } from '@/engine/migration/YolMigrationStage';
import { median, row } from './support/measure';

const RUNS = 26;
const manager = new MigrationManager(false, () => {});
const stage = new YolMigrationStage();
const context = { project: { params: [] }, productFamily: { productType: 'photobook' } };

/** A book of 51 slides with 8 components each, as it was stored at the version. */
function createBook(version: number) {
  const { slides, ...presentation } = createStoredPresentation(version);
  const components = slides.flatMap((slide) => slide.components);
  const copies = Array.from({ length: 51 }, (_, slideIndex) => ({
    ...slides[0]!,
    id: `s${slideIndex}`,
    components: components.slice(0, 8).map((component, index) => ({ ...component, id: `${slideIndex}-${index}` })),
  }));
  // Parsed, since a copy of records that share their parts costs less.
  return JSON.parse(JSON.stringify({ ...presentation, slides: copies })) as object;
}

function migrate(presentation: object): void {
  stage.runPreMigration(presentation as RawPresentation);
  manager.migrateRawPresentation(presentation as Record<string, unknown>, context);
  stage.runPostMigration(presentation as RawPresentation);
}

for (const [version, limit] of [
  [0, 3],
  [91, 0.3],
  [103, 0.3],
] as const) {
  row(`Migrate a 100-page book from version ${version}`, async () => {
    const book = createBook(version);
    const copies = Array.from({ length: RUNS }, () => structuredClone(book));
    return {
      figure: await median(() => migrate(copies.pop()!)),
      comparedWith: 'structured copy',
      reference: await median(() => structuredClone(book)),
      limit,
    };
  });
}

const tool = new MigrationTool_50_FixBadASCIIChars();
for (const [name, text, limit] of [
  ['a damaged text', 'ZaÅ¼Ã³ÅÄ gÄÅlÄ jaÅºÅ'.repeat(3), 0.04],
  ['a sound text', 'Zażółć gęślą jaźń, à côté de la mer'.repeat(3), 0.01],
] as const) {
  row(`Repair the characters of ${name}`, async () => ({
    figure: (await median(() => repeat(100, () => tool.fixText(text)))) / 100,
    comparedWith: 'a fixed time',
    reference: 1,
    limit,
  }));
}

function repeat(times: number, work: () => unknown): void {
  for (let time = 0; time < times; time += 1) work();
}
