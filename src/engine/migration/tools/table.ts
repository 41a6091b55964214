import type { MigrationToolBase } from './MigrationToolBase';
import { MigrationTool_5_FixMossquayFontNames } from './MigrationTool_5';

type MigrationToolClass = new () => MigrationToolBase;

/**
 * Every step of the chain in its order: the version a document has after the step, and the tool.
 * The versions 2 and 20 to 22 were never used, and three tools carry an older number than their
 * version. A step without a tool is not built, and the chain refuses documents that need it.
 */
export const migrationTools: readonly (readonly [version: number, tool: MigrationToolClass | null])[] = [
  [1, null], // MigrationTool_1_PresentationAdditionalField
  [3, null], // MigrationTool_3_VarnelLabelType
  [4, null], // MigrationTool_4_BackgroundData
  [5, MigrationTool_5_FixMossquayFontNames],
  [6, null], // MigrationTool_6_VarnelLabelRenderParameters
  [7, null], // MigrationTool_7_CalendarYearLabelTypeFix
  [8, null], // MigrationTool_8_CalendarUserCelebrationsFix
  [9, null], // MigrationTool_9_OldLabelRenderParams
  [10, null], // MigrationTool_10_PositioningSource_And_Snap
  [11, null], // MigrationTool_8_CalendarUserCelebrationsFix
  [12, null], // MigrationTool_12_Change_Background_Data_Structure
  [13, null], // MigrationTool_13_Add_Metric_Dimensions_To_Background
  [14, null], // MigrationTool_14_New_Metric_Positioning
  [15, null], // MigrationTool_15_CorrectNullImageRectForBackgroundWithColor
  [16, null], // MigrationTool_16_ResetBackgroundAlign
  [17, null], // MigrationTool_17_NewPromptTextMechanism
  [18, null], // MigrationTool_18_FixBackgroundEmptyIdInFileData
  [19, null], // MigrationTool_19_ExtendAdditionalFields
  [23, null], // MigrationTool_20_NewBackgroundPositioningData
  [24, null], // MigrationTool_21_CompCoordinateType
  [25, null], // MigrationTool_22_CreateBackgroundPositionDataIfNeeded
  [26, null], // MigrationTool_26_FixRotatedMetricEdges
  [27, null], // MigrationTool_27_AddCellSizeToGridCalendarLayoutData
  [28, null], // MigrationTool_28_SpellingFixSlideVisited
  [29, null], // MigrationTool_29_FixPrintsCiImageRect
  [30, null], // MigrationTool_30_AddSwitchLabelsInHorizontalCalendar
  [31, null], // MigrationTool_31_FixBrackenfellCalendars
  [32, null], // MigrationTool_32_SpaceBetweenNamesAndNumbersHorizontalCalendars
  [33, null], // MigrationTool_33_FixHorizontalCalendars
  [34, null], // MigrationTool_34_FixFallingLettersAtWeekDayNamesInCalendarsThemes
  [35, null], // MigrationTool_35_RefactorMisleadingsNamesOfVariablesInCalendarComponetns
  [36, null], // MigrationTool_36_ChangeGridLineThicknessToMillimeters
  [37, null], // MigrationTool_37_AddTextCelebrationColor
  [38, null], // MigrationTool_38_AddGridToVerticalAndHorizontalLayout
  [39, null], // MigrationTool_39_HorizontalLayoutToVerticalAlign
  [40, null], // MigrationTool_40_FixUserCelebrationColors
  [41, null], // MigrationTool_41_DontFixAlreadyBrokenBackgroundsWithColor
  [42, null], // MigrationTool_42_MoveCalendarLabelsToGlobalComponents
  [43, null], // MigrationTool_43_RemoveOldCalendarsInHollowbyClipartPosterCalendars
  [44, null], // MigrationTool_44_RestoreOldCalendarPropNamesBecauseOfOldMobileApps
  [45, null], // MigrationTool_45_SaveThemeIdInsteadOfDesignId
  [46, null], // MigrationTool_46_MigrateLayoutFromSlideDataToLayoutData
  [47, null], // MigrationTool_47_CalendarLabelsHideOrShowOnFirstAndLastPage
  [48, null], // MigrationTool_48_BackgroundComponentFillIdAndType
  [49, null], // MigrationTool_49_AddComponentGroups
  [50, null], // MigrationTool_50_FixBadASCIIChars
  [51, null], // MigrationTool_49_AddComponentGroups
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
