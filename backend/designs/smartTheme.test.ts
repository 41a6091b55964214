import { beforeAll, expect, test } from 'vitest';
import { sampleEditorApi, setUpSampleEngine } from '../../tests/sampleEngine';
import { BindUtil } from '@/engine/base/BindUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { YolCreateNewPresentation } from '@/engine/operations/processes/YolCreateNewPresentation';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import { ContentImagesBoundingRectCreatorOptions } from '@/engine/smart/pages/ContentImagesBoundingRectCreatorOptions';
import { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import { sampleProject } from './sampleProject';

beforeAll(setUpSampleEngine);

const kindOf = (area: ContentImagesBoundingRect | null) =>
  area && (area.isFixedImagesCount ? area.contentImages.length : 'free');

test.each([
  ['square', '1141'],
  ['wide', '1142'],
  ['high', '1144'],
])('smart creation finds pages of every kind in the design of %s books', async (_shape, format) => {
  const sample = sampleProject('smartPhotobook', 'sahara', format);
  const productFamily = BindUtil.initDeserializedObject<ProductFamily>(sample.productFamily);
  const project = BindUtil.initDeserializedObject<ProjectData>(sample.project);
  const book = await YolCreateNewPresentation.create({ productFamily }, project, sampleEditorApi);
  const provider = new SmartThemePagesProvider(new ContentImagesBoundingRectCreatorOptions(), book);

  const pages = provider
    .getAllThemePages()
    .map((page) => [
      page.pageType,
      kindOf(page.primaryWorkspaceContentImagesRect),
      kindOf(page.secondaryWorkspaceContentImagesRect),
      kindOf(page.bothWorkspaceContentImagesRect),
    ]);
  expect(pages[1]).toEqual(['first_end_page', null, 'free', null]);
  expect(pages.at(-1)).toEqual(['last_end_page', 'free', null, null]);
  for (const kind of [
    ['free', 'free', null],
    ['free', 2, null],
    [1, 4, null],
    [6, 1, null],
    [null, null, 1],
  ]) {
    expect(pages).toContainEqual(['page', ...kind]);
  }
});
