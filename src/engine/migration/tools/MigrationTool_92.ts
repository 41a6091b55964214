import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents } from './walk';

type Before = { globalComponents: { tags?: unknown[] | null }[] };

export class MigrationTool_92_FixGlobalComponentsTags extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of globalComponents(presentation)) component.tags ??= [];
    return presentation;
  }
}
