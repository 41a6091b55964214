import { YolMigrationRuntimeFixer_FixDuplicatedSlides } from './YolMigrationRuntimeFixer_FixDuplicatedSlides';
import { YolMigrationRuntimeFixer_RemoveComponentsWithInvalidSize } from './YolMigrationRuntimeFixer_RemoveComponentsWithInvalidSize';
import { YolMigrationRuntimeFixer_UpdateShortSlideIdsCounter } from './YolMigrationRuntimeFixer_UpdateShortSlideIdsCounter';
import type { YolMigrationRuntimeFixerBase } from './YolMigrationRuntimeFixerBase';

/** What the presentation of an opened project passes as engine objects, in this order. */
export const runtimeFixers: readonly (new () => YolMigrationRuntimeFixerBase)[] = [
  YolMigrationRuntimeFixer_UpdateShortSlideIdsCounter,
  YolMigrationRuntimeFixer_RemoveComponentsWithInvalidSize,
  YolMigrationRuntimeFixer_FixDuplicatedSlides,
];
