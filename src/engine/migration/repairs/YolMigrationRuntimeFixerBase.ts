import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { YolMigrationFixerBase } from './YolMigrationFixerBase';

/** A repair pass on the presentation of a project that was just opened, before anything else reads it. */
export abstract class YolMigrationRuntimeFixerBase extends YolMigrationFixerBase<PresentationModel> {}
