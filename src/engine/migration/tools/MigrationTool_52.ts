import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; mode?: string | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_52_AddBarcodeMode extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) {
      if (component.type === 'barcode') component.mode ||= 'normalMode';
    }
    for (const component of globalComponents(presentation)) {
      if (component.type === 'barcode') component.mode ||= 'lastPageMode';
    }
    return presentation;
  }
}
