import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; color?: string | number | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_53_AddBarcodeColor extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...slideComponents(presentation), ...globalComponents(presentation)]) {
      if (component.type === 'barcode') component.color ||= '#414141';
    }
    return presentation;
  }
}
