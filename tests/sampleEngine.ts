import { type SampleGroup, sampleProject } from '../backend/designs/sampleProject';
import { themeDesign } from '../backend/designs/themes';
import { BindUtil } from '@/engine/base/BindUtil';
import { AttributeActions } from '@/engine/lookup/AttributeActions';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { YolCreateNewPresentation } from '@/engine/operations/processes/YolCreateNewPresentation';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import type { EditorApi } from '@/engine/ports/EditorApi';

/** The calls that the making of a presentation needs; the sample designs bring no assets of their own. */
export const sampleEditorApi = {
  getPresentation: async (url: string) => {
    const [, kind, theme] = /documents\/([^/]+)\/([^/]+)\.json$/.exec(url) ?? [];
    const design = themeDesign(kind ?? '', theme ?? '');
    if (!design) throw new Error(`No sample design at ${url}`);
    return { data: design as ReplyRecord };
  },
  getBackgrounds: async () => ({ data: [] }),
  getClipArtsByIds: async () => ({ data: [] }),
  getLayouts: async () => ({ data: [] }),
} as Partial<EditorApi> as EditorApi;

/** The engine as the app sets it up; every photo exists, 4000 × 3000 pixels large. */
export function setUpSampleEngine(): void {
  YolEditorInitializer.init({
    getPhotoInfo: () => ({ width: 4000, height: 3000 }),
    channel: { uri: '', clock: { now: () => new Date(), after: () => () => {} } },
    storeName: '',
  });
}

/** The documents of a new project, without its presentation. */
export function readSampleProject(group: SampleGroup, theme?: string): Omit<EditorSegments, 'presentation'> {
  const { product, productFamily, project } = sampleProject(group, theme);
  const segments = {
    product: BindUtil.initDeserializedObject<ProductData>(ApiUtil.simplifyProductDataResponse(product)),
    productFamily: BindUtil.initDeserializedObject<ProductFamily>(ApiUtil.simplifyProductFamilyResponse(productFamily)),
    project: BindUtil.initDeserializedObject<ProjectData>(ApiUtil.simplifyProjectDataResponse(project)),
  };
  AttributeActions.setSelectedAttributes(segments.project.params.get(0)!.attributeValues, segments);
  return segments;
}

/** A project as it is right after its creation: the slots are empty. */
export function createSampleProject(group: SampleGroup, theme?: string): Promise<EditorSegments> {
  const { project, ...segments } = readSampleProject(group, theme);
  return YolCreateNewPresentation.create(segments, project, sampleEditorApi);
}
