import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import type { CompData } from '@/engine/model/document/CompData';

/** Where a component lies on the trimmed page, in fractions of it. What runs over the edge is stored with the bleed. */
export function getPlaceOnPage(
  component: ComponentFrame,
  { coordinateType }: CompData,
  page: WorkspacePage | null,
): ComponentFrame {
  if (!page || coordinateType !== CompCoordinateType.BLEED_BOX) return component;
  const { x, y, width, height, rotation } = component;
  const { bleedBox } = page;
  return {
    x: bleedBox.x + x * bleedBox.width,
    y: bleedBox.y + y * bleedBox.height,
    width: width * bleedBox.width,
    height: height * bleedBox.height,
    rotation,
  };
}
