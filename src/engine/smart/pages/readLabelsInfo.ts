/*
 * Collects the text styles of a slide's labels under the three workspace parts. The page height is
 * looked up once, then the components of each part are filtered for labels and turned into plain
 * style records.
 */
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { LayoutLabelInfo } from '@/engine/smart/records/LayoutLabelInfo';

/** The styles of a slide's text labels, by the part that they stand on. */
export function readLabelsInfo(slide: SlideData, appModels: EditorSegments): Map<WorkspacePart, LayoutLabelInfo[]> {
  // Without a page the height is 0, and so is every rendered label height.
  const pageHeightPx = WorkspacePageUtil.getWorkspacePage(slide.id, appModels)?.contentRectPX?.height ?? 0;
  const parts = [WorkspacePart.PRIMARY, WorkspacePart.SECONDARY, WorkspacePart.BOTH];
  // A part without labels still has its key, with an empty list.
  return new Map(
    parts.map((part) => {
      const components = SlideUtil.getComponentsOfWorkspacePart(slide, part, { appModels });
      const labels = components.filter(({ type }) => type === SlideCompType.VARNEL_LABEL) as VarnelLabelData[];
      return [part, labels.map((label) => toLabelInfo(label, pageHeightPx))];
    }),
  );
}

function toLabelInfo(label: VarnelLabelData, pageHeightPx: number): LayoutLabelInfo {
  // `height` is a fraction of the page: 0.05 on a page of 2000 px gives 100 px.
  const { font, fontSize, bold, italic, underline, verticalAlign, textAlign, color, height } = label;
  return {
    fontFamily: font,
    fontSize,
    bold,
    italic,
    underline,
    verticalAlign,
    textAlign,
    color,
    labelHeightRelatedWithFontSize: height,
    renderedLabelHeightPx: height * pageHeightPx,
  };
}
