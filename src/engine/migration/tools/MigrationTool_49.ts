import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = { slides: { groups?: unknown[] }[] };

export class MigrationTool_49_AddComponentGroups extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) slide.groups = [];
    return presentation;
  }
}
