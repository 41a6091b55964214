import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { projectParams?: unknown[] | null } };

export class MigrationTool_96_AddMissingProjectParamsToAdditionalFields extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    presentation.additionalFields.projectParams ??= [];
    return presentation;
  }
}
