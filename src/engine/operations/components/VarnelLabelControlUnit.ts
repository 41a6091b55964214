/*
 * Answers whether a change to a text may go ahead, by joining two independent questions. The
 * validator judges the value against the text's own lists and ranges; the policy judges the page.
 * The value comes first, so the policy isn't asked about an invalid one. The consumer may be a
 * text paired with its slide, as the setters pass it, or a slide alone, as the presets do.
 */
import type { IColorResult } from '@/engine/base/UnitsUtil';
import type { PolicyConsumer } from '@/engine/lookup/ComponentPolicy';
import { VarnelLabelPolicyUtil } from '@/engine/lookup/VarnelLabelPolicyUtil';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { VarnelLabelValidator } from './VarnelLabelValidator';

/** Whether a text may take a value: the value must be valid, and the page format must allow the change. */
export class VarnelLabelControlUnit {
  static canApplyFont(
    font: string,
    label: VarnelLabelData,
    consumer: PolicyConsumer,
    appModels: EditorSegments,
  ): boolean {
    return VarnelLabelValidator.isFontValid(label, font) && VarnelLabelPolicyUtil.canChangeFont(consumer, appModels);
  }

  static canApplyFontSize(
    size: number,
    label: VarnelLabelData,
    consumer: PolicyConsumer,
    appModels: EditorSegments,
  ): boolean {
    return (
      VarnelLabelValidator.isFontSizeValid(label, size) && VarnelLabelPolicyUtil.canChangeFontSize(consumer, appModels)
    );
  }

  static canApplyColor(
    color: IColorResult,
    label: VarnelLabelData,
    consumer: PolicyConsumer,
    appModels: EditorSegments,
  ): boolean {
    // The opacity plays no part in the answer.
    return (
      VarnelLabelValidator.isFontColorValid(label, color) &&
      VarnelLabelPolicyUtil.canChangeFontColor(consumer, appModels)
    );
  }

  /** Bold, underline and italic. */
  static canApplyBUI(consumer: PolicyConsumer, appModels: EditorSegments): boolean {
    // On and off are both valid values, so the policy alone decides.
    return VarnelLabelPolicyUtil.canChangeBUI(consumer, appModels);
  }

  static canApplyAlign(consumer: PolicyConsumer, appModels: EditorSegments): boolean {
    return VarnelLabelPolicyUtil.canChangeAlign(consumer, appModels);
  }
}
