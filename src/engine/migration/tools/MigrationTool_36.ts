import { MigrationToolBase } from './MigrationToolBase';
import { globalCalendars } from './walk';

type Layout = { type: string; gridLineThickness?: number | null };
type Before = { globalComponents: { layout?: Layout | null }[] };

/** Grid lines were measured in pixels at 300 dpi; now in millimetres with one decimal place. */
export class MigrationTool_36_ChangeGridLineThicknessToMillimeters extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { layout } of globalCalendars(presentation, 'gridLayout')) {
      if (!layout.gridLineThickness) continue;
      const millimetres = (layout.gridLineThickness * 25.4) / 300;
      layout.gridLineThickness = Math.round(millimetres * 10) / 10;
    }
    return presentation;
  }
}
