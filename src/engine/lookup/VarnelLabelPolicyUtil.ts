import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ComponentPolicy, type PolicyConsumers } from './ComponentPolicy';

type LabelRule = (consumer: PolicyConsumers, editorSegments: EditorSegments) => boolean;

// In the mode that the app runs in, texts are free on every slide whose page format has a policy.
const isFree: LabelRule = (consumer, editorSegments) =>
  ComponentPolicy.itPassTrue(consumer, () => true, editorSegments);

/** What the user may do with a slide's texts. */
export class VarnelLabelPolicyUtil {
  /** Bold, underline and italic. */
  static canChangeBUI = isFree;
  static canChangeAlign = isFree;
  static canChangeFontColor = isFree;
  static canChangeFont = isFree;
  static canChangeFontSize = isFree;
  static canChangeLayers = isFree;
  static canBeAdded = isFree;
  static canBeRemoved = isFree;
}
