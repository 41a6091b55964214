import { YolMigrationRawFixer_CleanAllShouldSmartCropFlags } from './YolMigrationRawFixer_CleanAllShouldSmartCropFlags';
import { YolMigrationRawFixer_Const_FixPersonalizeId } from './YolMigrationRawFixer_Const_FixPersonalizeId';
import { YolMigrationRawFixer_FixDuplicatedBackgroundComps } from './YolMigrationRawFixer_FixDuplicatedBackgroundComps';
import { YolMigrationRawFixer_FixMobileMissingCoordinateTypes } from './YolMigrationRawFixer_FixMobileMissingCoordinateTypes';
import { YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify } from './YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify';
import { YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign } from './YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign';
import { YolMigrationRawFixer_RemoveDuplicatedComps } from './YolMigrationRawFixer_RemoveDuplicatedComps';
import { YolMigrationRawFixer_RemoveEmptyCliparts } from './YolMigrationRawFixer_RemoveEmptyCliparts';
import { YolMigrationRawFixer_RemoveNullComps } from './YolMigrationRawFixer_RemoveNullComps';
import { YolMigrationRawFixer_RemoveNullEditorDpi } from './YolMigrationRawFixer_RemoveNullEditorDpi';
import { YolMigrationRawFixer_RemoveNullsFromUserCelebrations } from './YolMigrationRawFixer_RemoveNullsFromUserCelebrations';
import { YolMigrationRawFixer_VarnelLabelColorHexToDecimal } from './YolMigrationRawFixer_VarnelLabelColorHexToDecimal';
import type { YolMigrationRawFixerBase } from './YolMigrationRawFixerBase';

type RawFixerClass = new () => YolMigrationRawFixerBase;

/** What every presentation passes before its migration, in this order, also when it is of the current version. */
export const preMigrationRawFixers: readonly RawFixerClass[] = [
  YolMigrationRawFixer_RemoveNullComps,
  YolMigrationRawFixer_RemoveNullEditorDpi,
];

/** And after it. */
export const postMigrationRawFixers: readonly RawFixerClass[] = [
  YolMigrationRawFixer_RemoveEmptyCliparts,
  YolMigrationRawFixer_FixMobileMissingCoordinateTypes,
  YolMigrationRawFixer_RemoveDuplicatedComps,
  YolMigrationRawFixer_RemoveNullsFromUserCelebrations,
  YolMigrationRawFixer_CleanAllShouldSmartCropFlags,
  YolMigrationRawFixer_Const_FixPersonalizeId,
  YolMigrationRawFixer_VarnelLabelColorHexToDecimal,
  YolMigrationRawFixer_FixDuplicatedBackgroundComps,
  YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify,
  YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign,
];
