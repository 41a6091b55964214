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
import { MigrationTool_14_New_Metric_Positioning } from './MigrationTool_14';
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
import { MigrationTool_50_FixBadASCIIChars } from './MigrationTool_50';
import { MigrationTool_52_AddBarcodeMode } from './MigrationTool_52';
import { MigrationTool_53_AddBarcodeColor } from './MigrationTool_53';
import { MigrationTool_54_AddDefaultImageRectResetStatus } from './MigrationTool_54';
import { MigrationTool_55_AddSlideLayoutStateToSlideData_AddSlideLayoutStateToSlideData } from './MigrationTool_55';
import { MigrationTool_56_AddCompState } from './MigrationTool_56';
import { MigrationTool_57_RenameSlideLayoutModeInSlideData } from './MigrationTool_57';
import { MigrationTool_58_GuideLineAxisValue } from './MigrationTool_58';
import { MigrationTool_59_RemoveLockedStateInContentImages } from './MigrationTool_59';
import { MigrationTool_60_AddCompTags } from './MigrationTool_60';
import { MigrationTool_61_AddUseShortSlideToPresentation } from './MigrationTool_61';
import { MigrationTool_62_CalendarLabelsChangeMonthOffsetToOffset } from './MigrationTool_62';
import { MigrationTool_63_AddStartingMonthsFields } from './MigrationTool_63';
import { MigrationTool_64_CalendarLabelsUndefinedOffsetFix } from './MigrationTool_64';
import { MigrationTool_65_AddCompTagsToGlobalComponents } from './MigrationTool_65';
import { MigrationTool_66_DebugBadlyDecodedOrIncorrectSizePhotos } from './MigrationTool_66';
import { MigrationTool_67_DebugPhotosUploadedFromCorruptedBrowser } from './MigrationTool_67';
import { MigrationTool_68_ProjectSettingsData } from './MigrationTool_68';
import { MigrationTool_69_SaveValidationStatusWithProjects } from './MigrationTool_69';
import { MigrationTool_70_SeparateFrameOpacityForShapesAndCI } from './MigrationTool_70';
import { MigrationTool_71_VarnelLabelFontSizeCT } from './MigrationTool_71';
import { MigrationTool_72_UsedPhotos } from './MigrationTool_72';
import { MigrationTool_73_BadlyUploadedPhotos } from './MigrationTool_73';
import { MigrationTool_74_InitMissingTextVerticalAlignPropertyInLabels } from './MigrationTool_74';
import { MigrationTool_75_AddSmartAnalyticsGroups } from './MigrationTool_75';
import { MigrationTool_76_BlendModeMultiply } from './MigrationTool_76';
import { MigrationTool_77_AddSlideLayoutExtraData } from './MigrationTool_77';
import { MigrationTool_78_SetUserCelebrationRepeatFlag } from './MigrationTool_78';
import { MigrationTool_79_SlideMarginAndPhotosGap } from './MigrationTool_79';
import { MigrationTool_80_VarnelLabelAvailableFontSizes } from './MigrationTool_80';
import { MigrationTool_81_LimitTextWidthInGridCalendarLayoutData } from './MigrationTool_81';
import { MigrationTool_82_Add_Missing_SlideExtraData } from './MigrationTool_82';
import { MigrationTool_83_Add_SmartThemePageConfig } from './MigrationTool_83';
import { MigrationTool_84_VarnelLabelLetterSpacingAndLineHeight } from './MigrationTool_84';
import { MigrationTool_85_GlobalVarnelLabelLetterSpacingAndLineHeight } from './MigrationTool_85';
import { MigrationTool_86_CalendarLayoutsVerticalAlign } from './MigrationTool_86';
import { MigrationTool_87_CalendarLayoutTypesFix } from './MigrationTool_87';
import { MigrationTool_88_VarnelLabelAiGeneratedText } from './MigrationTool_88';
import { MigrationTool_89_GlobalVarnelLabelAiGeneratedText } from './MigrationTool_89';
import { MigrationTool_90_CalendarHolidayColor } from './MigrationTool_90';
import { MigrationTool_91_LayoutRecompositionAdditionalFieldsExtension } from './MigrationTool_91';
import { MigrationTool_92_FixGlobalComponentsTags } from './MigrationTool_92';
import { MigrationTool_93_AddScaleToOldRatio } from './MigrationTool_93';
import { MigrationTool_94_ProjectReloadOnAttributeChangeAlteringDesignAdditionalFieldsExtension } from './MigrationTool_94';
import { MigrationTool_95_DeleteSavedDesignIds } from './MigrationTool_95';
import { MigrationTool_96_AddMissingProjectParamsToAdditionalFields } from './MigrationTool_96';
import { MigrationTool_97_AddScaleToOldRatioToLayoutComponents } from './MigrationTool_97';
import { MigrationTool_98_AddClientsCustomisationsStoreInAdditionalFields } from './MigrationTool_98';
import { MigrationTool_99_AddIdFromDesignAndTreatAsUniqueToSlide } from './MigrationTool_99';
import { MigrationTool_100_AddDecorationIdToVarnelLabel } from './MigrationTool_100';
import { MigrationTool_101_RenameShowStandardNameDaysPropertyInCalendar } from './MigrationTool_101';
import { MigrationTool_102_AddOutsideDaysPropertyInCalendar } from './MigrationTool_102';
import { MigrationTool_103_AddPutAsidePhotosStoreInAdditionalFields } from './MigrationTool_103';

type MigrationToolClass = new () => MigrationToolBase;

/**
 * Every step of the chain in its order: the version a document has after the step, and the tool.
 * The versions 2 and 20 to 22 were never used, and three tools carry an older number than their
 * version.
 */
export const migrationTools: readonly (readonly [version: number, tool: MigrationToolClass])[] = [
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
  [14, MigrationTool_14_New_Metric_Positioning],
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
  [50, MigrationTool_50_FixBadASCIIChars],
  [51, MigrationTool_49_AddComponentGroups],
  [52, MigrationTool_52_AddBarcodeMode],
  [53, MigrationTool_53_AddBarcodeColor],
  [54, MigrationTool_54_AddDefaultImageRectResetStatus],
  [55, MigrationTool_55_AddSlideLayoutStateToSlideData_AddSlideLayoutStateToSlideData],
  [56, MigrationTool_56_AddCompState],
  [57, MigrationTool_57_RenameSlideLayoutModeInSlideData],
  [58, MigrationTool_58_GuideLineAxisValue],
  [59, MigrationTool_59_RemoveLockedStateInContentImages],
  [60, MigrationTool_60_AddCompTags],
  [61, MigrationTool_61_AddUseShortSlideToPresentation],
  [62, MigrationTool_62_CalendarLabelsChangeMonthOffsetToOffset],
  [63, MigrationTool_63_AddStartingMonthsFields],
  [64, MigrationTool_64_CalendarLabelsUndefinedOffsetFix],
  [65, MigrationTool_65_AddCompTagsToGlobalComponents],
  [66, MigrationTool_66_DebugBadlyDecodedOrIncorrectSizePhotos],
  [67, MigrationTool_67_DebugPhotosUploadedFromCorruptedBrowser],
  [68, MigrationTool_68_ProjectSettingsData],
  [69, MigrationTool_69_SaveValidationStatusWithProjects],
  [70, MigrationTool_70_SeparateFrameOpacityForShapesAndCI],
  [71, MigrationTool_71_VarnelLabelFontSizeCT],
  [72, MigrationTool_72_UsedPhotos],
  [73, MigrationTool_73_BadlyUploadedPhotos],
  [74, MigrationTool_74_InitMissingTextVerticalAlignPropertyInLabels],
  [75, MigrationTool_75_AddSmartAnalyticsGroups],
  [76, MigrationTool_76_BlendModeMultiply],
  [77, MigrationTool_77_AddSlideLayoutExtraData],
  [78, MigrationTool_78_SetUserCelebrationRepeatFlag],
  [79, MigrationTool_79_SlideMarginAndPhotosGap],
  [80, MigrationTool_80_VarnelLabelAvailableFontSizes],
  [81, MigrationTool_81_LimitTextWidthInGridCalendarLayoutData],
  [82, MigrationTool_82_Add_Missing_SlideExtraData],
  [83, MigrationTool_83_Add_SmartThemePageConfig],
  [84, MigrationTool_84_VarnelLabelLetterSpacingAndLineHeight],
  [85, MigrationTool_85_GlobalVarnelLabelLetterSpacingAndLineHeight],
  [86, MigrationTool_86_CalendarLayoutsVerticalAlign],
  [87, MigrationTool_87_CalendarLayoutTypesFix],
  [88, MigrationTool_88_VarnelLabelAiGeneratedText],
  [89, MigrationTool_89_GlobalVarnelLabelAiGeneratedText],
  [90, MigrationTool_90_CalendarHolidayColor],
  [91, MigrationTool_91_LayoutRecompositionAdditionalFieldsExtension],
  [92, MigrationTool_92_FixGlobalComponentsTags],
  [93, MigrationTool_93_AddScaleToOldRatio],
  [94, MigrationTool_94_ProjectReloadOnAttributeChangeAlteringDesignAdditionalFieldsExtension],
  [95, MigrationTool_95_DeleteSavedDesignIds],
  [96, MigrationTool_96_AddMissingProjectParamsToAdditionalFields],
  [97, MigrationTool_97_AddScaleToOldRatioToLayoutComponents],
  [98, MigrationTool_98_AddClientsCustomisationsStoreInAdditionalFields],
  [99, MigrationTool_99_AddIdFromDesignAndTreatAsUniqueToSlide],
  [100, MigrationTool_100_AddDecorationIdToVarnelLabel],
  [101, MigrationTool_101_RenameShowStandardNameDaysPropertyInCalendar],
  [102, MigrationTool_102_AddOutsideDaysPropertyInCalendar],
  [103, MigrationTool_103_AddPutAsidePhotosStoreInAdditionalFields],
];
