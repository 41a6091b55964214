import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { ProductData } from '@/engine/model/product/ProductData';
import { ProductFamily } from '@/engine/model/product/ProductFamily';
import { ProjectData } from '@/engine/model/project/ProjectData';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import type { QuantizedSpine, WorkspacePageData } from '@/engine/model/project/WorkspacePageData';

// Small projects with round numbers, for tests and measurements.

/** A millimetre is ten pixels, nearly: the factor of the stored format is a rounded one. */
const DPI = 254;

/** Stored records hold plain lists. */
export type PageFields = Partial<Omit<WorkspacePageData, 'quantizedSpines'>> & { quantizedSpines?: QuantizedSpine[] };

/** Of a page, in millimetres. One width stands for all sides. */
export const sampleBleed = (left: number, top = left, right = left, bottom = left) => ({
  edgeWidthLeft: left,
  edgeWidthTop: top,
  edgeWidthRight: right,
  edgeWidthBottom: bottom,
});

export function sampleWorkspace(
  page: PageFields,
  fields: Partial<Omit<WorkspaceData, 'pages'>> & { pageCount?: number } = {},
): WorkspaceData {
  const { pageCount = 1, ...rest } = fields;
  ClassRegistry.initClass(WorkspaceData);
  // Read as stored documents are, which is what gives pages their policy.
  const stored = { __type: 'WorkspaceData', splitType: WorkspaceSplit.JOINED, ...rest };
  const pages = Array.from({ length: pageCount }, () => ({ componentPolicy: {}, ...page }));
  const workspace = BindUtil.initDeserializedObject<WorkspaceData>({ ...stored, pages });
  workspace.pages.forEach((format) => format.initSizeRects(workspace.splitType, DPI));
  return workspace;
}

interface SampleOptions {
  productType?: ProductType;
  pagesPerSlide?: number;
  slideCount?: number;
}

export function sampleSegments(
  params: Partial<ProjectParamsData>,
  { productType = ProductType.PHOTOBOOK, pagesPerSlide = 1, slideCount = 1 }: SampleOptions = {},
): EditorSegments {
  const project = new ProjectData();
  project.params.push(Object.assign(new ProjectParamsData(), params));
  const presentation = new PresentationModel();
  for (let i = 0; i < slideCount; i += 1) presentation.slides.push(Object.assign(new SlideData(), { id: `slide${i}` }));
  const productFamily = Object.assign(new ProductFamily(), { productType, pagesPerSlide, dpi: DPI });
  return { product: new ProductData(), productFamily, project, presentation };
}

/** With "natural" as the border the photo goes on round the edges, with "mirror" it ends with the front. */
export function sampleCanvas(page: PageFields, border: 'natural' | 'mirror'): EditorSegments {
  const segments = sampleSegments({ workspace: sampleWorkspace(page) }, { productType: ProductType.CANVAS });
  const attribute = Object.assign(new BaseAttribute(), { id: 'border' });
  attribute.values.push(Object.assign(new BaseValue(), { id: border }));
  attribute.setSelectedValue(border);
  segments.productFamily.attributes.push(attribute);
  return segments;
}
