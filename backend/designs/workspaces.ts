import type { Spine } from './families';
import type { Size } from './pages/Sheet';
import { type Tagged, tagged } from './tagged';

interface PageFormat {
  id: string;
  bleed: number;
  size: Size;
  splitType: 'split_h' | 'joined';
  spine?: Spine;
  endPaper?: boolean;
  allowMoreSlidesThanPages?: boolean;
}

function spineFields(spine?: Spine) {
  const none = { thickness: 0, spineWidthOffset: 0, spineType: '', quantizedSpines: [] };
  if (!spine) return none;
  if (spine.type === 'quantized') {
    const quantizedSpines = spine.steps.map(([pagesFrom, pagesTo, width]) => ({ pagesFrom, pagesTo, width }));
    return { ...none, spineType: spine.type, quantizedSpines };
  }
  const thickness = spine.type === 'dynamic' ? spine.perSlide : 0;
  return { ...none, spineType: spine.type, spineWidthOffset: spine.width, thickness };
}

/** The pages of one part of a product. */
export function workspace({
  id,
  bleed,
  size,
  splitType,
  spine,
  endPaper = false,
  allowMoreSlidesThanPages = false,
}: PageFormat): Tagged {
  const [width, height] = size;
  const margins = (name: string, value: number) =>
    Object.fromEntries(['Left', 'Right', 'Top', 'Bottom'].map((side) => [name + side, value]));
  return tagged('WorkspaceData', {
    id,
    photoDpiWarning: 150,
    photoDpiError: 100,
    endPaper,
    allowMoreSlidesThanPages,
    splitType,
    reloadDesignOnWorkspaceChange: false,
    pages: [
      tagged('WorkspacePageData', {
        id: `${id}-page`,
        name: id,
        width,
        height,
        ...spineFields(spine),
        ...margins('edgeWidth', bleed),
        ...margins('safeWidth', 5),
        ...margins('snapWidth', 0),
        edgeWidthInner: 0,
        edgeInnerType: 'overlapping_pages',
        componentPolicy: tagged('ComponentPolicyData'),
      }),
    ],
  });
}
