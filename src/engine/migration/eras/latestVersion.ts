import { migrationTools } from '@/engine/migration/tools/table';

/** What every migrated document ends at; a new step raises it. */
export const latestVersion = Math.max(...migrationTools.map(([version]) => version));
