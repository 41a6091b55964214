import { VarnelLabelValuesProvider } from '@/engine/assets/VarnelLabelValuesProvider';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { AssetFontSettings } from '@/engine/constants/AssetFontSettings';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { VarnelLabelActions } from '@/engine/operations/components/VarnelLabelActions';
import type { LayoutTextStyle } from './LayoutComponent';

export class SlideLayoutComponentsMigrationActions {
  /** Gives the text the layout's look. The scale is that of the slide against the page that the layout was drawn on. */
  static migrateVarnelLabel(
    label: VarnelLabelData,
    style: LayoutTextStyle,
    scale: number,
    appModels: EditorSegments,
  ): void {
    const { id } = label;
    // Layouts may leave out what they don't set, and a style without a value would be lost at the next save.
    const { font, bold, italic, underline, color, textAlign } = { ...pickStyle(label), ...style };
    VarnelLabelActions.setFontFamily(id, SlideLayoutComponentsMigrationActions.getFont(label, { font }), appModels);
    VarnelLabelActions.setBold(id, bold, appModels);
    VarnelLabelActions.setItalic(id, italic, appModels);
    VarnelLabelActions.setColor(id, UnitsUtil.colorDec2IColorResult(color), appModels);
    VarnelLabelActions.setUnderline(id, underline, appModels);
    VarnelLabelActions.setAlign(id, textAlign, appModels);
    VarnelLabelActions.setFontSize(id, style.fontSize * scale, appModels);
  }

  /** A font that the app lacks gives way to the first one that it has. */
  static getFont(label: VarnelLabelData, { font }: Pick<LayoutTextStyle, 'font'>): string {
    const { values } = VarnelLabelValuesProvider.getAvailableFonts(label);
    return values.includes(font) ? font : (values[0] ?? AssetFontSettings.defaultFontFamily);
  }
}

function pickStyle({ font, bold, italic, underline, color, textAlign }: VarnelLabelData) {
  return { font, bold, italic, underline, color, textAlign };
}
