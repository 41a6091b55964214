import type { PointLike, RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { SG } from '@/engine/base/SG';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { CompData } from '@/engine/model/document/CompData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';

/**
 * Every change of a component's position, size or rotation goes through these setters. They keep what is no valid
 * number out of the document, where it would be saved as null, and leave the old value in its place.
 */
export class CompGeometryActions {
  static changeRect(component: CompData, rect: RectLike, presentation: PresentationModel): void {
    CompGeometryActions.changePosition(component, { x: rect.x, y: rect.y });
    CompGeometryActions.changeSize(component, { width: rect.width, height: rect.height }, presentation);
  }

  /** A valid side is stored even when the other one is refused. */
  static changeSize(component: CompData, size: Partial<SizeLike>, presentation: PresentationModel): void {
    const before = { width: component.width, height: component.height };
    const isWidthValid = isValidSize(size.width);
    const isHeightValid = isValidSize(size.height);
    if (isWidthValid) component.width = size.width!;
    if (isHeightValid) component.height = size.height!;
    SG.trimOverflowedText?.checkDimensionAndSetUserHasSeenRenderedText(component, before, presentation);
    if (!isWidthValid || !isHeightValid) reportRefused('size', { ...size });
  }

  static changePosition(component: CompData, point: PointLike): void {
    const isXValid = NumberUtil.isValidNumber(point.x);
    const isYValid = NumberUtil.isValidNumber(point.y);
    if (isXValid) component.x = point.x;
    if (isYValid) component.y = point.y;
    if (!isXValid || !isYValid) reportRefused('position', { ...point });
  }

  /** In degrees; a full turn and more is kept as it is. */
  static changeRotation(component: CompData, rotation: number): void {
    if (NumberUtil.isValidNumber(rotation)) component.rotation = rotation;
    else reportRefused('rotation', { rotation });
  }
}

function isValidSize(value: unknown): boolean {
  return NumberUtil.isValidNumber(value) && value > 0;
}

function reportRefused(what: string, extra: object): void {
  YolEditorEventLogger.handleEvent({
    event: `Trying to set invalid component ${what}`,
    level: 'warning',
    trackAsError: true,
    data: { extra },
  });
}
