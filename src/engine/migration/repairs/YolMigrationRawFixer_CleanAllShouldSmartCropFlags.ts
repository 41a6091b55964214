import { SmartCropActions } from './SmartCropActions';
import { YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

/** Requests for a smart crop that were never carried out would change photos when the project is opened. */
export class YolMigrationRawFixer_CleanAllShouldSmartCropFlags extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_CleanAllShouldSmartCropFlags';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    return SmartCropActions.clearAllShouldSmartCropFlags(presentation);
  }
}
