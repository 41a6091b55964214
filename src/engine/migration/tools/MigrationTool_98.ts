import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { clientsCustomizationData?: object | null } };

export class MigrationTool_98_AddClientsCustomisationsStoreInAdditionalFields extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    additionalFields(presentation).clientsCustomizationData ||= null;
    return presentation;
  }

  reversePresentation(presentation: Partial<Before>): Partial<Before> {
    delete presentation.additionalFields?.clientsCustomizationData;
    return presentation;
  }
}
