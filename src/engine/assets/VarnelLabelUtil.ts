import { SG } from '@/engine/base/SG';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { SlideCompType } from '@/engine/constants/SlideCompType';
import { VarnelLabelTypes } from '@/engine/constants/VarnelLabelTypes';
import type { CompData } from '@/engine/model/document/CompData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { type Labels, VarnelLabelValuesProvider } from './VarnelLabelValuesProvider';

/** Questions about texts. */
export class VarnelLabelUtil {
  /** In whole pixels. */
  static fontSizePt2Px(points: number, dpi: number): number {
    return Math.round(UnitsUtil.pt2px(points, dpi));
  }

  static isFontSizeImmutable(labels: Labels): boolean {
    const { values, areDefaults } = VarnelLabelValuesProvider.getAvailableFontSizes(labels);
    return !areDefaults && values.length === 0;
  }

  static isVarnelLabelComponent(comp: CompData): comp is VarnelLabelData {
    return VarnelLabelUtil.isVarnelLabelType(comp.type);
  }

  static isVarnelLabelType(type: string): boolean {
    return VarnelLabelTypes.includes(type as SlideCompType);
  }

  /** A component comes back as it is, an id is looked up. */
  static getCompData<T extends CompData>(comp: string | T, presentation: PresentationModel): T | undefined {
    return typeof comp === 'string' ? (presentation.getCompData(comp) as T | undefined) : comp;
  }

  static checkIfLabelIsLocatedOnCurrentlyEditedSlide(compId: string, presentation: PresentationModel): boolean {
    const slide = presentation.getSelectedSlide();
    return slide !== undefined && presentation.getSlideWithComp(compId)?.id === slide.id;
  }

  /** Whether the family has exactly this face. */
  static checkIfFontIsAvailable({ font, bold, italic }: Pick<VarnelLabelData, 'font' | 'bold' | 'italic'>): boolean {
    return !!SG.assets?.getFontFaceData(font, bold, italic);
  }
}
