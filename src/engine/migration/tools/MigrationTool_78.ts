import { MigrationToolBase } from './MigrationToolBase';
import { userCelebrations } from './walk';

type Before = { additionalFields?: { userCelebrations?: { repeat?: boolean }[] | null } | null };

export class MigrationTool_78_SetUserCelebrationRepeatFlag extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const family = this.productFamily as { productType?: string } | null;
    const { additionalFields } = presentation;
    if (family?.productType === 'calendar' && additionalFields?.userCelebrations) {
      for (const celebration of userCelebrations({ additionalFields })) celebration.repeat = true;
    }
    return presentation;
  }
}
