import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { PointUtil } from '@/engine/base/PointUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { AttributeId } from '@/engine/constants/AttributeId';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { ComponentDataUtil } from './ComponentDataUtil';

/** What a photo must cover beyond its slot, on each side. */
export interface ImageRectBorder {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

interface BorderOptions {
  /** These stand for the component's own rectangle, crop window and border. */
  customCompRectRl?: RectLike;
  customImageRectRl?: RectLike;
  customBorderMM?: ImageRectBorder;
  /** The window covers the border, too. */
  imageRectIsWithBorder?: boolean;
}

/**
 * On a canvas with a natural border the photo goes on round the edges of the frame. The stored crop window is the part
 * of the photo on the slot itself; these operations turn it into the window with the border, and back.
 */
export class ContentImageBorderUtils {
  /** Less comes from rounding. */
  static readonly TOLERANCE_MM = 0.1;

  /** Only where the slot ends at the page's edge: none well inside, nor for a slot that goes round the edges itself. */
  static getImageRectBorderMM(component: EditableImageData, appModels: EditorSegments): ImageRectBorder {
    const border = appModels.productFamily.getAttribute(AttributeId.BORDER)?.getSelectedValue();
    if (component.type === SlideCompType.EDITABLE_IMAGE || border?.id !== AttributeId.border.value.NATURAL) {
      return { left: 0, top: 0, right: 0, bottom: 0 };
    }
    const page = findPage(component, appModels);
    const box = ComponentDataUtil.getBoxOnPageMM(component, page);
    const wrap = ContentImageBorderUtils.getNaturalWrapBorderMM(appModels);
    return ContentImageBorderUtils.getBorderAtEdges(box, component.rotation, page.contentRectMM!, wrap);
  }

  static isBorder({ left, top, right, bottom }: ImageRectBorder): boolean {
    return left !== 0 || top !== 0 || right !== 0 || bottom !== 0;
  }

  /** What of the page's border falls to a slot. Its upright box counts from the corner of the trimmed page. */
  static getBorderAtEdges(box: RectLike, rotation: number, page: SizeLike, border: ImageRectBorder): ImageRectBorder {
    const overhang = ContentImageBorderUtils.getOverhangMM(box, page);
    const furthest = Math.max(...Object.values(overhang));
    // The sides of a turned slot are not those of the page: it keeps room on all of them.
    const getRoom = (side: keyof ImageRectBorder) =>
      Math.abs(rotation ? furthest : overhang[side]) < ContentImageBorderUtils.TOLERANCE_MM ? border[side] : 0;
    return { left: getRoom('left'), top: getRoom('top'), right: getRoom('right'), bottom: getRoom('bottom') };
  }

  /** How far each side goes over the edge of the trimmed page; less than nothing inside it. */
  static getOverhangMM({ x, y, width, height }: RectLike, page: SizeLike): ImageRectBorder {
    return { left: -x, top: -y, right: x + width - page.width, bottom: y + height - page.height };
  }

  static getNaturalWrapBorderMM({ project }: EditorSegments): ImageRectBorder {
    const page = project.workspace?.pages.get(0);
    if (!page) throw new Error('WorkspacePageData is undefined');
    return {
      left: page.edgeWidthLeft,
      top: page.edgeWidthTop,
      right: page.edgeWidthRight,
      bottom: page.edgeWidthBottom,
    };
  }

  /** The border in fractions of the image as it is shown. */
  static getImageRectBorderRl(
    component: EditableImageData,
    options: BorderOptions,
    appModels: EditorSegments,
  ): ImageRectBorder {
    const rect = options.customCompRectRl ?? component;
    const window = options.customImageRectRl ?? component.imageRect;
    const border = options.customBorderMM ?? ContentImageBorderUtils.getImageRectBorderMM(component, appModels);
    const pageBox = component.getCoordinatesRectMM(findPage(component, appModels));
    const { left, top, right, bottom } = border;
    let width = rect.width * pageBox.width;
    let height = rect.height * pageBox.height;
    if (options.imageRectIsWithBorder) {
      width += left + right;
      height += top + bottom;
    }
    return {
      left: shareOf(window.width, left, width),
      top: shareOf(window.height, top, height),
      right: shareOf(window.width, right, width),
      bottom: shareOf(window.height, bottom, height),
    };
  }

  /** Grows the window in place. The border is measured on the component's stored window. */
  static addBorderToImageRect(component: EditableImageData, window: RectLike, appModels: EditorSegments): void {
    const { left, top, right, bottom } = ContentImageBorderUtils.getImageRectBorderRl(component, {}, appModels);
    PointUtil.offsetMinus(window, left, top);
    SizeUtil.grow(window, left + right, top + bottom);
  }

  /** Shrinks a window with its border in place. */
  static subtractBorderFromImageRect(component: EditableImageData, window: RectLike, appModels: EditorSegments): void {
    const { left, top, right, bottom } = ContentImageBorderUtils.getImageRectBorderRl(
      component,
      { customImageRectRl: window, imageRectIsWithBorder: true },
      appModels,
    );
    PointUtil.offset(window, left, top);
    SizeUtil.shrink(window, left + right, top + bottom);
  }
}

function findPage(component: EditableImageData, appModels: EditorSegments): WorkspacePageData {
  const slide = component.getSlide(appModels);
  const page = slide && WorkspacePageUtil.getWorkspacePage(slide.id, appModels);
  if (!page) throw new Error('WorkspacePageData is undefined');
  return page;
}

/** No border takes no share, not even of a slot that has no size yet. */
function shareOf(window: number, border: number, slot: number): number {
  return border === 0 ? 0 : (window * border) / slot;
}
