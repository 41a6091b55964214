/*
 * Reads the layout of a collage once and builds the engine's record from it, with image boxes,
 * labels, the layout id and the collage's own error. Each box gets a new id, and a separate map
 * leads from that id to the photo, since the box itself doesn't name it. Positions are relative to
 * `layout.size`, while the millimetres come from the pixels and the project's resolution.
 */
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { Rect } from '@/engine/base/Rect';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { LayoutType } from '@/engine/constants/LayoutType';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { ContentImageInfo } from '@/engine/smart/records/ContentImageInfo';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollage } from './PhotoCollage';
import { PhotoCollageConsts } from './PhotoCollageConsts';
import type { PhotoCollageLayout } from './PhotoCollageLayout';

/** Turns a collage in pixels into fractions of its rectangle, the form in which the rest of the engine knows it. */
export class PhotoCollageToLayoutInfoConverter {
  static convert(collage: PhotoCollage, projectDPI: number): PhotoCollageLayoutInfo {
    const layout = collage.getLayout();
    const { contentImagesInfo, contentImagesMap } = PhotoCollageToLayoutInfoConverter.getContentImagesInfoFromLayout(
      layout,
      layout.size,
      projectDPI,
    );
    // `assetId` is what `getBestUniquePhotoCollages` compares to find duplicates. Score and weight
    // start at the same defaults for every collage, so at this point only the generator info rates
    // one against another.
    return {
      layoutInfo: {
        assetId: collage.getLayoutId(),
        contentImagesInfo,
        type: LayoutType.SINGLE_PAGE,
        components: PhotoCollageToLayoutInfoConverter.getVarnelLabelsInfoFromLayout(layout, layout.size, projectDPI),
      },
      componentsMap: contentImagesMap,
      photoCollageGeneratorInfo: collage.getPhotoCollageGeneratorInfo(),
      layoutScore: PhotoCollageConsts.defaultPhotoCollageLayoutScore,
      weightOfGeneratorErrorScore: PhotoCollageConsts.defaultPhotoCollageGeneratorErrorWeight,
    };
  }

  static getContentImagesInfoFromLayout(
    { photos }: PhotoCollageLayout,
    size: SizeLike,
    dpi: number,
  ): { contentImagesInfo: ContentImageInfo[]; contentImagesMap: Map<string, string> } {
    // Keyed by box and not by photo, so a photo used in two boxes would keep both entries. The map
    // has to travel with the boxes, because nothing else links them to their photos.
    const contentImagesMap = new Map<string, string>();
    const contentImagesInfo = photos.map(({ photoId, rect, rotation }) => {
      const id = ObjectUtil.generateId();
      contentImagesMap.set(id, photoId);
      // Fractions have lost the scale, so the millimetres are taken from `rect`, which is still in
      // pixels.
      const { x, y, width, height } = toFractions(rect, size);
      return {
        id,
        x,
        y,
        relativeWidth: width,
        relativeHeight: height,
        widthInMM: UnitsUtil.px2mm(rect.width, dpi),
        heightInMM: UnitsUtil.px2mm(rect.height, dpi),
        rotation,
      };
    });
    return { contentImagesInfo, contentImagesMap };
  }

  static getVarnelLabelsInfoFromLayout({ labels }: PhotoCollageLayout, size: SizeLike, dpi: number): VarnelLabelData[] {
    return labels.map(({ rect, labelInfo }) => {
      // The cell's height is left out on purpose of the data: the label's height comes from
      // `labelInfo`, and only place and width follow the cell.
      const { x, y, width } = toFractions(rect, size);
      // Assigning to a new instance keeps the class and leaves the fields not listed here at their
      // initial values.
      return Object.assign(new VarnelLabelData(), {
        x,
        y,
        width,
        height: labelInfo.labelHeightRelatedWithFontSize,
        editorRenderDpi: dpi,
        fontSize: labelInfo.fontSize,
        font: labelInfo.fontFamily,
        bold: labelInfo.bold,
        italic: labelInfo.italic,
        underline: labelInfo.underline,
        verticalAlign: labelInfo.verticalAlign,
        textAlign: labelInfo.textAlign,
        color: labelInfo.color,
      });
    });
  }
}

/**
 * A box 250 pixels wide in a collage of 1000 gets a width of 0.25. `Rect.from` is needed because
 * layouts hold plain `RectLike` objects.
 */
function toFractions(rect: RectLike, size: SizeLike): Rect {
  return UnitsUtil.px2rl(Rect.from(rect), size);
}
