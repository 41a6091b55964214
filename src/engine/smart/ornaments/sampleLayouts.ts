import { AFRect } from '@/engine/base/AFRect';
import { AFSize } from '@/engine/base/AFSize';
import type { CompData } from '@/engine/model/document/CompData';
import { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';
import { FrameAssetData } from '@/engine/model/project/FrameAssetData';
import { SM } from '@/engine/settings/SM';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import type { LayoutPartData, SlideLayoutData } from '@/engine/smart/records/SlideLayoutData';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';

// Ornaments and collages with round numbers, for tests.

/** Of a slot of 1000 × 1000 pixels at 254 dpi, unless told otherwise. */
export function sampleOrnament(
  frame: { sizeInMM?: number; bitmapFrameId?: string; maskId?: string },
  [width, height] = [1000, 1000],
): ContentImageOrnament {
  return {
    maskId: frame.maskId ?? '',
    ...(frame.bitmapFrameId && {
      bitmapFrame: { bitmapFrameId: frame.bitmapFrameId, frameDeltaRect: new AFRect(0, 0, 0, 0) },
    }),
    simpleFrame: Object.assign(new SimpleFrameData(), { sizeInMM: frame.sizeInMM ?? 0 }),
    compRenderSizePx: { width, height },
    dpi: 254,
  };
}

/** Puts a frame image into the catalogue whose border is that many pixels wide on each side. */
export function addFrame(id: string, border: number): void {
  const [x, y, width, height] = [border, border, 1000 - 2 * border, 1000 - 2 * border];
  const originalImageSize = new AFSize(1000, 1000);
  const fields = { id, originalImageSize, x, y, width, height, frameToSlideDiagonalRatio: 0.25 };
  SM.assets.frame.push(Object.assign(new FrameAssetData(), fields));
}

const NO_PART: LayoutPartData = { layoutAssigment: null, layoutComponents: null, layoutPhotosData: null };

/** A slide of the theme page with a collage in its primary half, one photo a component. */
export function sampleLayout(themePage: ThemePageInfo, components: CompData[]): SlideLayoutData {
  const size = { width: 4000, height: 4000 };
  const photos = components.map((_, seqIdx) => ({ id: `photo${seqIdx}`, name: '', size, seqIdx, score: 0 }));
  return {
    primaryLayoutData: {
      layoutAssigment: {
        layoutAssetId: 'collage',
        layoutJSON: null,
        componentsMap: new Map(components.map(({ id }, index) => [id, photos[index]!.id])),
        contentImagesBoundingRect: themePage.primaryWorkspaceContentImagesRect,
        singlePhotoStretchedToWholeSlide: false,
      },
      layoutComponents: components,
      layoutPhotosData: photos,
    },
    secondaryLayoutData: { ...NO_PART },
    bothLayoutData: { ...NO_PART },
    themePage,
  };
}
