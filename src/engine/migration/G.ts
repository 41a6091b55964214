import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { ST } from './channel/ST';
import { type ChannelSettings, stInitializer } from './channel/stInitializer';
import { MigrationManager } from './MigrationManager';
import { SmartAnalyticsAndDebug } from './SmartAnalyticsAndDebug';
import { YolMigrationService } from './YolMigrationService';
import { YolMigrationStage } from './YolMigrationStage';
import { YolMigrationTool } from './YolMigrationTool';

/** What the whole engine shares of the migration. The set-up builds it; nothing of it exists before. */
export class G {
  static st: ST;
  static yolMigrationTool: YolMigrationTool;
  static migrationManager: MigrationManager;
  static smartAnalyticsAndDebug: SmartAnalyticsAndDebug;

  /** Replaces all four. The new channel goes on with the web view that is mounted. */
  static init(channel: ChannelSettings): void {
    G.st = stInitializer(channel, G.st);
    G.yolMigrationTool = G.initializeMigrationTool();
    G.migrationManager = new MigrationManager(false, (message) =>
      YolEditorEventLogger.handleEvent({ event: message, level: 'log', trackAsError: true }),
    );
    G.smartAnalyticsAndDebug = new SmartAnalyticsAndDebug({
      getDataStore: () => {
        throw new Error('Not supported');
      },
      allowSendDeveloperDebugData: () => false,
    });
  }

  static initializeMigrationTool(): YolMigrationTool {
    return new YolMigrationTool(new YolMigrationService(G.st), new YolMigrationStage());
  }
}
