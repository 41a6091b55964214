import type { AssetCategory } from '@/engine/constants/AssetCategory';
import { CustomSideBarTabId } from '@/engine/constants/CustomSideBarTabId';
import type { DragTypes } from '@/engine/constants/DragTypes';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { CompData } from '@/engine/model/document/CompData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ComponentPolicy, type PolicyConsumers, type PolicyRule } from './ComponentPolicy';
import { VarnelLabelPolicyUtil } from './VarnelLabelPolicyUtil';

/** The kind of content that a policy question is about. */
export type PolicyKind = SlideCompType | AssetCategory | DragTypes | CustomSideBarTabId;

const GLOBAL_TYPES: ReadonlySet<SlideCompType> = new Set([
  SlideCompType.BARCODE,
  SlideCompType.LOGO,
  SlideCompType.CALENDAR,
  SlideCompType.CALENDAR_WEEK,
  SlideCompType.CALENDAR_MONTH_LABEL,
  SlideCompType.CALENDAR_YEAR_LABEL,
]);

const PERMANENT_TYPES: ReadonlySet<SlideCompType> = new Set([
  SlideCompType.BARCODE,
  SlideCompType.LOGO,
  SlideCompType.CONTENT_VIDEO,
]);

// The app runs in the mode that locks nothing.
const isLocked: PolicyRule = () => false;
const hasPhotoSlots: PolicyRule = ({ contentImagesObject }) => contentImagesObject?.enabled === true;
const hasPolicy: PolicyRule = () => true;

/** What the page format of a slide lets the user do with its content. */
export class ComponentPolicyUtil {
  static isComponentLocked(_kind: PolicyKind, consumer: PolicyConsumers, editorSegments: EditorSegments): boolean {
    return ComponentPolicy.itPassTrue(consumer, isLocked, editorSegments);
  }

  static isComponentTransformerAndStyleLocked(
    _kind: PolicyKind,
    consumer: PolicyConsumers,
    editorSegments: EditorSegments,
  ): boolean {
    return ComponentPolicy.itPassTrue(consumer, isLocked, editorSegments);
  }

  /** A slide without a page format shows nothing. */
  static isComponentDisplayableOnSlide(
    kind: PolicyKind,
    consumer: PolicyConsumers,
    editorSegments: EditorSegments,
  ): boolean {
    const isPhotoSlot = kind === SlideCompType.CONTENT_IMAGE || kind === CustomSideBarTabId.IMAGES;
    return ComponentPolicy.itPassTrue(consumer, isPhotoSlot ? hasPhotoSlots : hasPolicy, editorSegments);
  }

  static canComponentBeAdded(
    kind: PolicyKind,
    consumer: PolicyConsumers | null | undefined,
    editorSegments: EditorSegments,
  ): boolean {
    if (!consumer) return true;
    if (kind === SlideCompType.CONTENT_IMAGE) return ComponentPolicyUtil.canBeAdded(consumer, editorSegments, kind);
    if (kind === SlideCompType.VARNEL_LABEL) return VarnelLabelPolicyUtil.canBeAdded(consumer, editorSegments);
    return !ComponentPolicyUtil.isComponentLocked(kind, consumer, editorSegments);
  }

  static canBeAdded(consumer: PolicyConsumers, editorSegments: EditorSegments, kind: PolicyKind): boolean {
    return (
      !ComponentPolicyUtil.isComponentLocked(kind, consumer, editorSegments) &&
      ComponentPolicyUtil.isComponentDisplayableOnSlide(kind, consumer, editorSegments)
    );
  }

  static canComponentBeAddedAsGlobal({ type }: CompData): boolean {
    return GLOBAL_TYPES.has(type);
  }

  static canRemoveComponent(type: SlideCompType): boolean {
    return !PERMANENT_TYPES.has(type);
  }
}
