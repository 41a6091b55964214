import { MigrationToolBase } from './MigrationToolBase';

type AdditionalFields = { __type: string; borderColor?: string | null };
type Before = { additionalFields?: AdditionalFields | unknown[] | null };

export class MigrationTool_1_PresentationAdditionalField extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const stored = presentation.additionalFields;
    const fields: AdditionalFields =
      typeof stored === 'object' && stored && !Array.isArray(stored)
        ? stored
        : { __type: 'PresentationAdditionalFields' };
    if ((fields.borderColor ?? '') === '') fields.borderColor = '#000000';
    presentation.additionalFields = fields;
    return presentation;
  }
}
