import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

// Small themes with round numbers, for tests.

export function photoSlot(
  x: number,
  y: number,
  width: number,
  height: number,
  fields: Partial<ContentImageData> = {},
): ContentImageData {
  return Object.assign(new ContentImageData(), { x, y, width, height, ...fields });
}

export function textLabel(x: number, y: number, fields: Partial<VarnelLabelData> = {}): VarnelLabelData {
  return Object.assign(new VarnelLabelData(), { x, y, width: 0.1, height: 0.05, ...fields });
}

/**
 * A photobook with end papers, whose slides show these components. The first slide is the cover; the others are spreads
 * of 400 × 200 mm at 254 dpi.
 */
export function sampleTheme(...slides: (readonly CompData[])[]): EditorSegments {
  const page = { width: 200, height: 200 };
  const workspaceFields = { splitType: WorkspaceSplit.HORIZONTAL, allowMoreSlidesThanPages: true };
  const theme = sampleSegments(
    {
      coverWorkspace: sampleWorkspace(page, workspaceFields),
      blockWorkspace: sampleWorkspace(page, { ...workspaceFields, endPaper: true }),
    },
    { pagesPerSlide: 2, slideCount: slides.length },
  );
  slides.forEach((components, index) => theme.presentation.slides.get(index)!.components.push(...components));
  return theme;
}
