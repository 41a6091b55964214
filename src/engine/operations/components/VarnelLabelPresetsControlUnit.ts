/*
 * Decides whether a saved look can be offered for a text, without changing the text. The look is
 * compared with the text field by field, and each difference must pass the control unit's check;
 * one refusal rules out the whole look. The slide serves as the consumer for the policy.
 */
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { FindSlideUtil, type SlideReference } from '@/engine/lookup/FindSlideUtil';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { VarnelLabelControlUnit } from './VarnelLabelControlUnit';
import { VarnelLabelPresetsUtil, type FontPreset } from './VarnelLabelPresetsUtil';

/** Whether a text may take a saved look as a whole. */
export class VarnelLabelPresetsControlUnit {
  static isDefaultFontPresetAvailableForVarnelLabel(
    label: VarnelLabelData,
    slide: SlideReference,
    appModels: EditorSegments,
  ): boolean {
    const preset = VarnelLabelPresetsUtil.getDefaultFontPreset();
    // Without a saved look the answer is false.
    return (
      preset !== null && VarnelLabelPresetsControlUnit.isPresetAvailableForVarnelLabel(preset, label, slide, appModels)
    );
  }

  /** Only what the look would change is asked about. */
  static isPresetAvailableForVarnelLabel(
    preset: FontPreset,
    label: VarnelLabelData,
    slideReference: SlideReference,
    appModels: EditorSegments,
  ): boolean {
    const { presentation } = appModels;
    const slide = presentation.getSlideByIdx(FindSlideUtil.getSlideIndex(slideReference, presentation));
    // A reference that leads to no slide leaves nothing to ask the policy about.
    if (!slide) return false;

    const { font, fontSize, color, bold, italic, underline } = preset;
    // The three flags share one permission, so a difference in one of them is enough to need it.
    const isStyleEqual = bold === label.bold && italic === label.italic && underline === label.underline;
    // An outdated font or size that the text already has doesn't count against the look.
    return (
      (font === label.font || VarnelLabelControlUnit.canApplyFont(font, label, slide, appModels)) &&
      (fontSize === label.fontSize || VarnelLabelControlUnit.canApplyFontSize(fontSize, label, slide, appModels)) &&
      (color === label.color ||
        VarnelLabelControlUnit.canApplyColor(UnitsUtil.colorDec2IColorResult(color), label, slide, appModels)) &&
      (isStyleEqual || VarnelLabelControlUnit.canApplyBUI(slide, appModels))
    );
  }
}
