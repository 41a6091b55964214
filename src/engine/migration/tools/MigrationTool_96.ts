import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { projectParams?: unknown[] | null } };

export class MigrationTool_96_AddMissingProjectParamsToAdditionalFields extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    additionalFields(presentation).projectParams ??= [];
    return presentation;
  }
}
