import type { SizeLike } from '@/engine/base/geometryTypes';
import { VarnelLabelUtil } from '@/engine/assets/VarnelLabelUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { YolModule } from './YolModule';

declare module '@/engine/base/SG' {
  interface EngineSlots {
    trimOverflowedText?: TrimOverflowedText;
  }
}

type LabelOrId = CompData | string;
type LabelLookup = (label: LabelOrId, presentation: PresentationModel) => CompData | undefined;

/**
 * Notes on texts that are cut where they don't fit whether the customer was looking when their form changed: a text
 * that changed on another slide may have lost its end unseen.
 */
export class TrimOverflowedText extends YolModule {
  constructor(public getVarnelLabelData: LabelLookup | null) {
    super();
  }

  /** Runs at every frame of a resize, so the label's slide is looked for last. */
  checkDimensionAndSetUserHasSeenRenderedText(
    component: CompData,
    sizeBefore: SizeLike,
    presentation: PresentationModel,
  ): void {
    if (!this.getVarnelLabelData || !trimsText(component)) return;
    if (component.width === sizeBefore.width && component.height === sizeBefore.height) return;
    this.setUserHasSeenRenderedText(component, isOnEditedSlide(component, presentation), presentation);
  }

  checkFontSizeAndSetUserHasSeenRenderedText(
    labelOrId: LabelOrId,
    fontSizeBefore: number,
    presentation: PresentationModel,
  ): void {
    const label = this.getVarnelLabelData?.(labelOrId, presentation);
    if (!label || !trimsText(label) || label.fontSize === fontSizeBefore) return;
    this.setUserHasSeenRenderedText(label.id, isOnEditedSlide(label, presentation), presentation);
  }

  setUserHasSeenRenderedText(labelOrId: LabelOrId, value: boolean, presentation: PresentationModel): void {
    const label = this.getVarnelLabelData?.(labelOrId, presentation);
    if (label && 'userHasSeenRenderedText' in label) label.userHasSeenRenderedText = value;
  }

  dispose(): void {
    this.getVarnelLabelData = null;
  }
}

export function TrimOverflowedTextInitializer(): TrimOverflowedText {
  return new TrimOverflowedText((label, presentation) => VarnelLabelUtil.getCompData(label, presentation));
}

/** Only texts have the field. */
function trimsText(component: CompData): component is VarnelLabelData {
  return (component as VarnelLabelData).trimOverflowedText === true;
}

function isOnEditedSlide({ id }: CompData, presentation: PresentationModel): boolean {
  return VarnelLabelUtil.checkIfLabelIsLocatedOnCurrentlyEditedSlide(id, presentation);
}
