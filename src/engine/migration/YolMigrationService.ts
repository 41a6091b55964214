import type { ST } from './channel/ST';
import type { StoredDocument } from './tools/MigrationToolBase';
import { YolCannotMigrateLayoutException } from './YolCannotMigrateLayoutException';

export type LayoutRequest = { target: StoredDocument; migrateToVersion: number };

/** The part of the migration that the remote page does. */
export class YolMigrationService {
  constructor(readonly st: ST) {}

  async migrateLayout(body: LayoutRequest): Promise<StoredDocument> {
    try {
      const { body: layout } = await this.st.invoke('migration/migrateLayout', body);
      if (typeof layout !== 'object' || layout === null || Array.isArray(layout)) {
        throw new Error('The remote page answered without a layout');
      }
      return layout as StoredDocument;
    } catch (error) {
      throw new YolCannotMigrateLayoutException(error instanceof Error ? error.message : undefined, error);
    }
  }
}
