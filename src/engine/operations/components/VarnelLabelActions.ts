/*
 * Changes the font, style, colour, alignment and size of a text that is given by its id. The
 * setters go through one helper, which finds the text and its slide and hands both to the change;
 * if either is missing, nothing happens. Each change then asks the control unit for permission and
 * returns silently when it is refused. Where the font, style, colour or size has changed, the bold
 * and italic flags are checked again afterwards, so that they don't ask for a face that the font
 * lacks.
 */
import { VarnelLabelUtil } from '@/engine/assets/VarnelLabelUtil';
import { VarnelLabelValuesProvider } from '@/engine/assets/VarnelLabelValuesProvider';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { SG } from '@/engine/base/SG';
import { UnitsUtil, type IColorResult } from '@/engine/base/UnitsUtil';
import type { TextAlign } from '@/engine/constants/TextAlign';
import type { VerticalAlign } from '@/engine/constants/VerticalAlign';
import type { PolicyConsumer } from '@/engine/lookup/ComponentPolicy';
import { CompWithSlide } from '@/engine/model/document/CompWithSlide';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { RecentlyUsedFontsActions } from './RecentlyUsedFontsActions';
import { VarnelLabelControlUnit } from './VarnelLabelControlUnit';
import { VarnelLabelValidator } from './VarnelLabelValidator';

/** Changes of a text's style. What the text or its page doesn't allow is left out. */
export class VarnelLabelActions {
  static setFontFamily(labelId: string, font: string, appModels: EditorSegments): void {
    changeLabel(labelId, appModels, (label, consumer) => {
      // Picking the current font again ends here, so it doesn't move up in the list of recent
      // fonts.
      if (font === label.font || !VarnelLabelControlUnit.canApplyFont(font, label, consumer, appModels)) return;
      label.font = font;
      // Has to follow the assignment, as the check reads the font from the label.
      VarnelLabelActions.correctAndUpdateFontStyle(label);
      RecentlyUsedFontsActions.setRecentlyUsedFonts(font);
    });
  }

  static setBold(labelId: string, bold: boolean, appModels: EditorSegments): void {
    setStyle(labelId, { bold }, appModels);
  }

  static setItalic(labelId: string, italic: boolean, appModels: EditorSegments): void {
    setStyle(labelId, { italic }, appModels);
  }

  static setUnderline(labelId: string, underline: boolean, appModels: EditorSegments): void {
    setStyle(labelId, { underline }, appModels);
  }

  /** Sets the opacity, too. A text can't be made invisible: a fully transparent colour counts as an opaque one. */
  static setColor(labelId: string, color: IColorResult, appModels: EditorSegments): void {
    changeLabel(labelId, appModels, (label, consumer) => {
      if (!VarnelLabelControlUnit.canApplyColor(color, label, consumer, appModels)) return;
      label.color = UnitsUtil.colorHex2Dec(color.hex);
      // Permission depends on the hex value alone, so a colour with an invalid opacity is still
      // applied and the old opacity stays.
      if (VarnelLabelValidator.isFontOpacityValid(color)) label.opacity = color.rgb.a || 1;
      VarnelLabelActions.correctAndUpdateFontStyle(label);
    });
  }

  static setAlign(labelId: string, textAlign: TextAlign, appModels: EditorSegments): void {
    changeLabel(labelId, appModels, (label, consumer) => {
      // Horizontal and vertical alignment share one permission.
      if (VarnelLabelControlUnit.canApplyAlign(consumer, appModels)) label.textAlign = textAlign;
    });
  }

  static setVerticalAlign(labelId: string, verticalAlign: VerticalAlign, appModels: EditorSegments): void {
    changeLabel(labelId, appModels, (label, consumer) => {
      if (VarnelLabelControlUnit.canApplyAlign(consumer, appModels)) label.verticalAlign = verticalAlign;
    });
  }

  static setFontSize(labelId: string, size: number, appModels: EditorSegments): void {
    changeLabel(labelId, appModels, (label, consumer) => {
      if (!VarnelLabelControlUnit.canApplyFontSize(size, label, consumer, appModels)) return;
      // The size has been checked by now; the method called here does no checking of its own.
      VarnelLabelActions.applyNewFontSize(label, size, appModels.presentation);
      VarnelLabelActions.correctAndUpdateFontStyle(label);
    });
  }

  /** Takes any size. */
  static applyNewFontSize(labelOrId: VarnelLabelData | string, size: number, presentation: PresentationModel): void {
    // Accepts the label itself or its id; an id without a label changes nothing.
    const label = VarnelLabelUtil.getCompData(labelOrId, presentation);
    if (!label) return;
    const sizeBefore = label.fontSize;
    label.fontSize = size;
    // The new size is already on the label, so the old one is passed along. Where no trimming
    // service is set up, this step is skipped.
    SG.trimOverflowedText?.checkFontSizeAndSetUserHasSeenRenderedText(label, sizeBefore, presentation);
  }

  /** After a scaling: a text that has a list of sizes takes the nearest one of it. */
  static applyCorrectedFontSizeAfterTransformations(label: VarnelLabelData, presentation: PresentationModel): void {
    const { values, areDefaults } = VarnelLabelValuesProvider.getAvailableFontSizes(label);
    // Without a list of its own the text keeps the exact scaled size. With the list 10, 12, 18, a
    // size of 13.4 becomes 12. Neither the page's policy nor the allowed range is consulted here.
    if (areDefaults) return;
    const size = NumberUtil.getClosestToFromPossibleEmptySet(values, label.fontSize);
    VarnelLabelActions.applyNewFontSize(label, size, presentation);
  }

  /** Clears bold and italic together when the font has no such face, and tells whether it did. */
  static correctAndUpdateFontStyle(label: VarnelLabelData): boolean {
    // The label's present font and flags are judged together. The result is true whenever the face
    // is missing, even if both flags were off before. Underline needs no face of its own and
    // stays.
    if (VarnelLabelUtil.checkIfFontIsAvailable(label)) return false;
    label.bold = false;
    label.italic = false;
    return true;
  }
}

function changeLabel(
  labelId: string,
  appModels: EditorSegments,
  change: (label: VarnelLabelData, consumer: PolicyConsumer) => void,
): void {
  const label = VarnelLabelUtil.getCompData<VarnelLabelData>(labelId, appModels.presentation);
  const slide = label?.getSlide(appModels);
  // The pair of text and slide is what the policy is asked about.
  if (label && slide) change(label, new CompWithSlide(label, slide));
}

function setStyle(
  labelId: string,
  style: Partial<Pick<VarnelLabelData, 'bold' | 'italic' | 'underline'>>,
  appModels: EditorSegments,
): void {
  changeLabel(labelId, appModels, (label, consumer) => {
    if (!VarnelLabelControlUnit.canApplyBUI(consumer, appModels)) return;
    // The flag is set first and then tested with the font. Asking for bold in a font without that
    // face therefore ends with bold off, and an italic that was on is lost with it.
    Object.assign(label, style);
    VarnelLabelActions.correctAndUpdateFontStyle(label);
  });
}
