import type { MigrationToolBase } from './MigrationToolBase';
import { MigrationTool_1_PresentationAdditionalField } from './MigrationTool_1';
import { MigrationTool_3_VarnelLabelType } from './MigrationTool_3';
import { MigrationTool_4_BackgroundData } from './MigrationTool_4';
import { MigrationTool_5_FixMossquayFontNames } from './MigrationTool_5';
import { MigrationTool_6_VarnelLabelRenderParameters } from './MigrationTool_6';
import { MigrationTool_7_CalendarYearLabelTypeFix } from './MigrationTool_7';
import { MigrationTool_8_CalendarUserCelebrationsFix } from './MigrationTool_8';
import { MigrationTool_9_OldLabelRenderParams } from './MigrationTool_9';
import { MigrationTool_10_PositioningSource_And_Snap } from './MigrationTool_10';
import { MigrationTool_12_Change_Background_Data_Structure } from './MigrationTool_12';
import { MigrationTool_13_Add_Metric_Dimensions_To_Background } from './MigrationTool_13';
import { MigrationTool_15_CorrectNullImageRectForBackgroundWithColor } from './MigrationTool_15';
import { MigrationTool_16_ResetBackgroundAlign } from './MigrationTool_16';
import { MigrationTool_17_NewPromptTextMechanism } from './MigrationTool_17';
import { MigrationTool_18_FixBackgroundEmptyIdInFileData } from './MigrationTool_18';
import { MigrationTool_19_ExtendAdditionalFields } from './MigrationTool_19';
import { MigrationTool_20_NewBackgroundPositioningData } from './MigrationTool_20';
import { MigrationTool_21_CompCoordinateType } from './MigrationTool_21';
import { MigrationTool_22_CreateBackgroundPositionDataIfNeeded } from './MigrationTool_22';
import { MigrationTool_26_FixRotatedMetricEdges } from './MigrationTool_26';
import { MigrationTool_27_AddCellSizeToGridCalendarLayoutData } from './MigrationTool_27';
import { MigrationTool_28_SpellingFixSlideVisited } from './MigrationTool_28';
import { MigrationTool_29_FixPrintsCiImageRect } from './MigrationTool_29';
import { MigrationTool_30_AddSwitchLabelsInHorizontalCalendar } from './MigrationTool_30';
import { MigrationTool_31_FixBrackenfellCalendars } from './MigrationTool_31';
import { MigrationTool_32_SpaceBetweenNamesAndNumbersHorizontalCalendars } from './MigrationTool_32';
import { MigrationTool_33_FixHorizontalCalendars } from './MigrationTool_33';
import { MigrationTool_34_FixFallingLettersAtWeekDayNamesInCalendarsThemes } from './MigrationTool_34';
import { MigrationTool_35_RefactorMisleadingsNamesOfVariablesInCalendarComponetns } from './MigrationTool_35';
import { MigrationTool_36_ChangeGridLineThicknessToMillimeters } from './MigrationTool_36';
import { MigrationTool_37_AddTextCelebrationColor } from './MigrationTool_37';
import { MigrationTool_38_AddGridToVerticalAndHorizontalLayout } from './MigrationTool_38';
import { MigrationTool_39_HorizontalLayoutToVerticalAlign } from './MigrationTool_39';
import { MigrationTool_40_FixUserCelebrationColors } from './MigrationTool_40';
import { MigrationTool_41_DontFixAlreadyBrokenBackgroundsWithColor } from './MigrationTool_41';
import { MigrationTool_42_MoveCalendarLabelsToGlobalComponents } from './MigrationTool_42';
import { MigrationTool_43_RemoveOldCalendarsInHollowbyClipartPosterCalendars } from './MigrationTool_43';
import { MigrationTool_44_RestoreOldCalendarPropNamesBecauseOfOldMobileApps } from './MigrationTool_44';
import { MigrationTool_45_SaveThemeIdInsteadOfDesignId } from './MigrationTool_45';
import { MigrationTool_46_MigrateLayoutFromSlideDataToLayoutData } from './MigrationTool_46';
import { MigrationTool_47_CalendarLabelsHideOrShowOnFirstAndLastPage } from './MigrationTool_47';
import { MigrationTool_48_BackgroundComponentFillIdAndType } from './MigrationTool_48';
import { MigrationTool_49_AddComponentGroups } from './MigrationTool_49';

type MigrationToolClass = new () => MigrationToolBase;

/**
 * Every step of the chain in its order: the version a document has after the step, and the tool.
 * The versions 2 and 20 to 22 were never used, and three tools carry an older number than their
 * version. A step without a tool is not built, and the chain refuses documents that need it.
 */
export const migrationTools: readonly (readonly [version: number, tool: MigrationToolClass | null])[] = [
  [1, MigrationTool_1_PresentationAdditionalField],
  [3, MigrationTool_3_VarnelLabelType],
  [4, MigrationTool_4_BackgroundData],
  [5, MigrationTool_5_FixMossquayFontNames],
  [6, MigrationTool_6_VarnelLabelRenderParameters],
  [7, MigrationTool_7_CalendarYearLabelTypeFix],
  [8, MigrationTool_8_CalendarUserCelebrationsFix],
  [9, MigrationTool_9_OldLabelRenderParams],
  [10, MigrationTool_10_PositioningSource_And_Snap],
  [11, MigrationTool_8_CalendarUserCelebrationsFix],
  [12, MigrationTool_12_Change_Background_Data_Structure],
  [13, MigrationTool_13_Add_Metric_Dimensions_To_Background],
  [14, null], // MigrationTool_14_New_Metric_Positioning
  [15, MigrationTool_15_CorrectNullImageRectForBackgroundWithColor],
  [16, MigrationTool_16_ResetBackgroundAlign],
  [17, MigrationTool_17_NewPromptTextMechanism],
  [18, MigrationTool_18_FixBackgroundEmptyIdInFileData],
  [19, MigrationTool_19_ExtendAdditionalFields],
  [23, MigrationTool_20_NewBackgroundPositioningData],
  [24, MigrationTool_21_CompCoordinateType],
  [25, MigrationTool_22_CreateBackgroundPositionDataIfNeeded],
  [26, MigrationTool_26_FixRotatedMetricEdges],
  [27, MigrationTool_27_AddCellSizeToGridCalendarLayoutData],
  [28, MigrationTool_28_SpellingFixSlideVisited],
  [29, MigrationTool_29_FixPrintsCiImageRect],
  [30, MigrationTool_30_AddSwitchLabelsInHorizontalCalendar],
  [31, MigrationTool_31_FixBrackenfellCalendars],
  [32, MigrationTool_32_SpaceBetweenNamesAndNumbersHorizontalCalendars],
  [33, MigrationTool_33_FixHorizontalCalendars],
  [34, MigrationTool_34_FixFallingLettersAtWeekDayNamesInCalendarsThemes],
  [35, MigrationTool_35_RefactorMisleadingsNamesOfVariablesInCalendarComponetns],
  [36, MigrationTool_36_ChangeGridLineThicknessToMillimeters],
  [37, MigrationTool_37_AddTextCelebrationColor],
  [38, MigrationTool_38_AddGridToVerticalAndHorizontalLayout],
  [39, MigrationTool_39_HorizontalLayoutToVerticalAlign],
  [40, MigrationTool_40_FixUserCelebrationColors],
  [41, MigrationTool_41_DontFixAlreadyBrokenBackgroundsWithColor],
  [42, MigrationTool_42_MoveCalendarLabelsToGlobalComponents],
  [43, MigrationTool_43_RemoveOldCalendarsInHollowbyClipartPosterCalendars],
  [44, MigrationTool_44_RestoreOldCalendarPropNamesBecauseOfOldMobileApps],
  [45, MigrationTool_45_SaveThemeIdInsteadOfDesignId],
  [46, MigrationTool_46_MigrateLayoutFromSlideDataToLayoutData],
  [47, MigrationTool_47_CalendarLabelsHideOrShowOnFirstAndLastPage],
  [48, MigrationTool_48_BackgroundComponentFillIdAndType],
  [49, MigrationTool_49_AddComponentGroups],
  [50, null], // MigrationTool_50_FixBadASCIIChars
  [51, MigrationTool_49_AddComponentGroups],
  [52, null], // MigrationTool_52_AddBarcodeMode
  [53, null], // MigrationTool_53_AddBarcodeColor
  [54, null], // MigrationTool_54_AddDefaultImageRectResetStatus
  [55, null], // MigrationTool_55_AddSlideLayoutStateToSlideData_AddSlideLayoutStateToSlideData
  [56, null], // MigrationTool_56_AddCompState
  [57, null], // MigrationTool_57_RenameSlideLayoutModeInSlideData
  [58, null], // MigrationTool_58_GuideLineAxisValue
  [59, null], // MigrationTool_59_RemoveLockedStateInContentImages
  [60, null], // MigrationTool_60_AddCompTags
  [61, null], // MigrationTool_61_AddUseShortSlideToPresentation
  [62, null], // MigrationTool_62_CalendarLabelsChangeMonthOffsetToOffset
  [63, null], // MigrationTool_63_AddStartingMonthsFields
  [64, null], // MigrationTool_64_CalendarLabelsUndefinedOffsetFix
  [65, null], // MigrationTool_65_AddCompTagsToGlobalComponents
  [66, null], // MigrationTool_66_DebugBadlyDecodedOrIncorrectSizePhotos
  [67, null], // MigrationTool_67_DebugPhotosUploadedFromCorruptedBrowser
  [68, null], // MigrationTool_68_ProjectSettingsData
  [69, null], // MigrationTool_69_SaveValidationStatusWithProjects
  [70, null], // MigrationTool_70_SeparateFrameOpacityForShapesAndCI
  [71, null], // MigrationTool_71_VarnelLabelFontSizeCT
  [72, null], // MigrationTool_72_UsedPhotos
  [73, null], // MigrationTool_73_BadlyUploadedPhotos
  [74, null], // MigrationTool_74_InitMissingTextVerticalAlignPropertyInLabels
  [75, null], // MigrationTool_75_AddSmartAnalyticsGroups
  [76, null], // MigrationTool_76_BlendModeMultiply
  [77, null], // MigrationTool_77_AddSlideLayoutExtraData
  [78, null], // MigrationTool_78_SetUserCelebrationRepeatFlag
  [79, null], // MigrationTool_79_SlideMarginAndPhotosGap
  [80, null], // MigrationTool_80_VarnelLabelAvailableFontSizes
  [81, null], // MigrationTool_81_LimitTextWidthInGridCalendarLayoutData
  [82, null], // MigrationTool_82_Add_Missing_SlideExtraData
  [83, null], // MigrationTool_83_Add_SmartThemePageConfig
  [84, null], // MigrationTool_84_VarnelLabelLetterSpacingAndLineHeight
  [85, null], // MigrationTool_85_GlobalVarnelLabelLetterSpacingAndLineHeight
  [86, null], // MigrationTool_86_CalendarLayoutsVerticalAlign
  [87, null], // MigrationTool_87_CalendarLayoutTypesFix
  [88, null], // MigrationTool_88_VarnelLabelAiGeneratedText
  [89, null], // MigrationTool_89_GlobalVarnelLabelAiGeneratedText
  [90, null], // MigrationTool_90_CalendarHolidayColor
  [91, null], // MigrationTool_91_LayoutRecompositionAdditionalFieldsExtension
  [92, null], // MigrationTool_92_FixGlobalComponentsTags
  [93, null], // MigrationTool_93_AddScaleToOldRatio
  [94, null], // MigrationTool_94_ProjectReloadOnAttributeChangeAlteringDesignAdditionalFieldsExtension
  [95, null], // MigrationTool_95_DeleteSavedDesignIds
  [96, null], // MigrationTool_96_AddMissingProjectParamsToAdditionalFields
  [97, null], // MigrationTool_97_AddScaleToOldRatioToLayoutComponents
  [98, null], // MigrationTool_98_AddClientsCustomisationsStoreInAdditionalFields
  [99, null], // MigrationTool_99_AddIdFromDesignAndTreatAsUniqueToSlide
  [100, null], // MigrationTool_100_AddDecorationIdToVarnelLabel
  [101, null], // MigrationTool_101_RenameShowStandardNameDaysPropertyInCalendar
  [102, null], // MigrationTool_102_AddOutsideDaysPropertyInCalendar
  [103, null], // MigrationTool_103_AddPutAsidePhotosStoreInAdditionalFields
];
