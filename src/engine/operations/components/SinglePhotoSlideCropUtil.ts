/*
 * Works out from a slide's params which crop type its print has, and the colour and width of the
 * border that go with it. Everything starts from the name of the attribute value: the type is
 * found by the text in that name, while colours and widths are looked up under the full name. An
 * empty value and missing fields fall back to the crop settings.
 */
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { AttributeId } from '@/engine/constants/AttributeId';
import { AttributesUtil } from '@/engine/lookup/AttributesUtil';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { SinglePhotoSlideCropSettings } from './SinglePhotoSlideCropSettings';
import { SinglePhotoSlideCropType } from './SinglePhotoSlideCropType';

const { BG_COLOR, FRAME_COLOR, FRAME_WIDTH } = AttributeId.cropType.field;

/** The first one that a value's id contains counts. */
const NAMED_TYPES = [
  SinglePhotoSlideCropType.POLAROID,
  SinglePhotoSlideCropType.PHOTO_FILL_WITH_FRAME,
  SinglePhotoSlideCropType.PHOTO_FIT_TO_PRINT,
];

/** Reads a print's crop type, and what belongs to it, from the attribute value that the print has. */
export class SinglePhotoSlideCropUtil {
  static haveCropTypeAttribute(family: ProductFamily): boolean {
    return family.getAttribute(AttributeId.CROP_TYPE) !== undefined;
  }

  static getCropName(slide: SlideData, { project }: EditorSegments): string {
    const params = ProjectParamsUtil.getParamsForSlide(slide.id, project);
    if (!params) throw new Error('Slide params not found');
    // An empty text counts as no value, too, hence no ?? here.
    return params.attributeValues[AttributeId.CROP_TYPE] || SinglePhotoSlideCropSettings.DEFAULT_CROP_TYPE;
  }

  static getCropType(slide: SlideData, appModels: EditorSegments): SinglePhotoSlideCropType {
    const name = SinglePhotoSlideCropUtil.getCropName(slide, appModels);
    // "photo_fit_to_print_polaroid" is a polaroid, since that type comes first in the list.
    // Filling the print is not in the list: it is what remains when no name matches, as for
    // "glossy".
    return NAMED_TYPES.find((type) => name.includes(type)) ?? SinglePhotoSlideCropSettings.DEFAULT_CROP_TYPE;
  }

  /** The colour of the paper round the photo. */
  static getFrameColor(slide: SlideData, appModels: EditorSegments): string {
    const type = SinglePhotoSlideCropUtil.getCropType(slide, appModels);
    // A fitted photo leaves bare paper beside it, so the background field counts instead of the
    // frame's.
    const field = type === SinglePhotoSlideCropType.PHOTO_FIT_TO_PRINT ? BG_COLOR : FRAME_COLOR;
    return getField(field, SinglePhotoSlideCropSettings.DEFAULT_CROP_FRAME_COLOR, slide, appModels);
  }

  /** Not a number when the attribute value names none. */
  static getFrameWidthPxForFillWithFrame(slide: SlideData, appModels: EditorSegments): number {
    const defaultWidth = String(SinglePhotoSlideCropSettings.DEFAULT_CROP_FRAME_SIZE_MM_FOR_FILL_WITH_FRAME);
    const text = String(getField(FRAME_WIDTH, defaultWidth, slide, appModels));
    // Prints are made with whole numbers: "2.5" is a frame of 2 mm.
    const width = Number.parseInt(text, 10);
    // Without a percent sign the number is in millimetres.
    if (!text.includes('%')) return UnitsUtil.mm2px(width, appModels.productFamily.dpi);
    const page = slide.getRenderSize(false, appModels);
    // The shorter side counts, so turning the page changes nothing: "12.5%" of 1800 by 1200 is 12%
    // of 1200, or 144 pixels.
    return (width / 100) * Math.min(page.width, page.height);
  }
}

function getField(fieldId: string, defaultValue: string, slide: SlideData, appModels: EditorSegments): string {
  return AttributesUtil.getAttributeAdditionalFieldValueWithDefault(
    AttributeId.CROP_TYPE,
    SinglePhotoSlideCropUtil.getCropName(slide, appModels),
    fieldId,
    defaultValue,
    appModels.productFamily,
  );
}
