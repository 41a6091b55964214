import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';

export class MigrationManagerLogger {
  static logIfComponentIsNullBeforeRunMigrationTools(): void {
    YolEditorEventLogger.handleEvent({
      event: 'CompData is null before running the migration tool ',
      level: 'error',
      trackAsError: true,
    });
  }
}
