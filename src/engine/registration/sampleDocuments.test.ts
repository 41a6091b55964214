import { beforeAll, expect, test } from 'vitest';
import { sampleGroups, sampleProject } from '../../../backend/designs/sampleProject';
import type { AFDataObject } from '@/engine/base/AFDataObject';
import { BindUtil } from '@/engine/base/BindUtil';
import { latestVersion } from '@/engine/migration/eras/latestVersion';
import { MigrationManager } from '@/engine/migration/MigrationManager';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { ProductFamily } from '@/engine/model/product/ProductFamily';
import { ProjectData } from '@/engine/model/project/ProjectData';
import { RegisterClasses } from './RegisterClasses';

beforeAll(() => RegisterClasses.register());

/** Reads and writes the document, and finds all that was stored in what was written. */
function expectToSurvive(stored: object): AFDataObject {
  const document = BindUtil.initDeserializedObject<AFDataObject>(stored);
  const text = JSON.stringify(document);
  expect(JSON.parse(text)).toMatchObject(stored);
  expect(JSON.stringify(BindUtil.deserialize(text))).toBe(text);
  return document;
}

test.each(sampleGroups)(
  'the documents of a %s keep all they hold, and are written again as they were read',
  (group) => {
    const { product, productFamily, project, designs } = sampleProject(group);
    expectToSurvive(product);
    expect(expectToSurvive(productFamily)).toBeInstanceOf(ProductFamily);
    expect(expectToSurvive(project)).toBeInstanceOf(ProjectData);
    for (const design of designs) expect(expectToSurvive(design)).toBeInstanceOf(PresentationModel);
  },
);

const groupsWithDesigns = sampleGroups.filter((group) => group !== 'prints');

test.each(groupsWithDesigns)('the older designs of a %s do so, too, once they are migrated', (group) => {
  const manager = new MigrationManager(false, () => {});
  const { productFamily, project, designs } = sampleProject(group, 'nordlys');
  for (const design of designs) {
    expect(design.version).toBeLessThan(latestVersion);
    const migrated = manager.migrateRawPresentation(design, { productFamily, project });
    expect(expectToSurvive(JSON.parse(JSON.stringify(migrated)) as object)).toMatchObject({ version: latestVersion });
  }
});
