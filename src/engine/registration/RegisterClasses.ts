import { AFRect } from '@/engine/base/AFRect';
import { AFSize } from '@/engine/base/AFSize';
import { ClassRegistry, type DataClass } from '@/engine/base/ClassRegistry';
import { TransformData } from '@/engine/base/TransformData';
import { AnimationData } from '@/engine/model/document/AnimationData';
import { BackgroundData } from '@/engine/model/document/BackgroundData';
import { BackgroundPositioningData } from '@/engine/model/document/BackgroundPositioningData';
import { BarcodeData } from '@/engine/model/document/BarcodeData';
import { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import { CalendarCompWeekData } from '@/engine/model/document/CalendarCompWeekData';
import { CalendarLabelData } from '@/engine/model/document/CalendarLabelData';
import { CalendarLayoutData } from '@/engine/model/document/CalendarLayoutData';
import { CalendarMonthLabelData } from '@/engine/model/document/CalendarMonthLabelData';
import { CalendarTextFormat } from '@/engine/model/document/CalendarTextFormat';
import { CalendarYearLabelData } from '@/engine/model/document/CalendarYearLabelData';
import { ClipartData } from '@/engine/model/document/ClipartData';
import { ColoredRectData } from '@/engine/model/document/ColoredRectData';
import { CompData } from '@/engine/model/document/CompData';
import { CompPositionData } from '@/engine/model/document/CompPositionData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EdgeMetricDimensions } from '@/engine/model/document/EdgeMetricDimensions';
import { EditableImageData } from '@/engine/model/document/EditableImageData';
import { EllipseData } from '@/engine/model/document/EllipseData';
import { GridCalendarLayoutData } from '@/engine/model/document/GridCalendarLayoutData';
import { GroupCompData } from '@/engine/model/document/GroupCompData';
import { HolidayData } from '@/engine/model/document/HolidayData';
import { HorizontalLineLayoutData } from '@/engine/model/document/HorizontalLineLayoutData';
import { HorizontalPosition } from '@/engine/model/document/HorizontalPosition';
import { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import { LogoData } from '@/engine/model/document/LogoData';
import { MetricDimensions } from '@/engine/model/document/MetricDimensions';
import { MetricEdge } from '@/engine/model/document/MetricEdge';
import { MonthVerticalLineLayoutData } from '@/engine/model/document/MonthVerticalLineLayoutData';
import { PresentationAdditionalFields } from '@/engine/model/document/PresentationAdditionalFields';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';
import { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';
import { SizeWithUnits } from '@/engine/model/document/SizeWithUnits';
import { SlideData } from '@/engine/model/document/SlideData';
import { SlideExtraData } from '@/engine/model/document/SlideExtraData';
import { SlideLayoutExtraData } from '@/engine/model/document/SlideLayoutExtraData';
import { SmartThemePageConfig } from '@/engine/model/document/SmartThemePageConfig';
import { UsedPhoto } from '@/engine/model/document/UsedPhoto';
import { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { VerticalPosition } from '@/engine/model/document/VerticalPosition';
import { AdditionalFieldData } from '@/engine/model/product/AdditionalFieldData';
import { AdvancedEditorStepData } from '@/engine/model/product/AdvancedEditorStepData';
import { AltersData } from '@/engine/model/product/AltersData';
import { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { BlankStepData } from '@/engine/model/product/BlankStepData';
import { ExtendedProductData } from '@/engine/model/product/ExtendedProductData';
import { ModuleData } from '@/engine/model/product/ModuleData';
import { PrintsEditorStepData } from '@/engine/model/product/PrintsEditorStepData';
import { ProductData } from '@/engine/model/product/ProductData';
import { ProductFamily } from '@/engine/model/product/ProductFamily';
import { SelectorComboboxImageAndTextStepComponentData } from '@/engine/model/product/SelectorComboboxImageAndTextStepComponentData';
import { SelectorComboboxTextStepComponentData } from '@/engine/model/product/SelectorComboboxTextStepComponentData';
import { SelectorTiledListBigStepComponentData } from '@/engine/model/product/SelectorTiledListBigStepComponentData';
import { SelectorTiledListMediumStepComponentData } from '@/engine/model/product/SelectorTiledListMediumStepComponentData';
import { SimpleEditorStepData } from '@/engine/model/product/SimpleEditorStepData';
import { StepComponentData } from '@/engine/model/product/StepComponentData';
import { StepData } from '@/engine/model/product/StepData';
import { TemplatedStepComponentData } from '@/engine/model/product/TemplatedStepComponentData';
import { AlgorithmDebugData } from '@/engine/model/project/AlgorithmDebugData';
import { AssetData } from '@/engine/model/project/AssetData';
import { AssetTagData } from '@/engine/model/project/AssetTagData';
import { CalendarContent } from '@/engine/model/project/CalendarContent';
import { ComponentPolicyData } from '@/engine/model/project/ComponentPolicyData';
import { FileData } from '@/engine/model/project/FileData';
import { FontAssetData } from '@/engine/model/project/FontAssetData';
import { FontFaceAssetData } from '@/engine/model/project/FontFaceAssetData';
import { FrameAssetData } from '@/engine/model/project/FrameAssetData';
import { ImageAssetData } from '@/engine/model/project/ImageAssetData';
import { MobileProjectDebugData } from '@/engine/model/project/MobileProjectDebugData';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import { ProjectData } from '@/engine/model/project/ProjectData';
import { ProjectExtraData } from '@/engine/model/project/ProjectExtraData';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { ProjectSaveData } from '@/engine/model/project/ProjectSaveData';
import { SaveProjectDebugData } from '@/engine/model/project/SaveProjectDebugData';
import { SimpleClusterDebugData } from '@/engine/model/project/SimpleClusterDebugData';
import { SimpleClusterPhotoDebugData } from '@/engine/model/project/SimpleClusterPhotoDebugData';
import { SimpleProjectParamsData } from '@/engine/model/project/SimpleProjectParamsData';
import { SkinData } from '@/engine/model/project/SkinData';
import { SkinLayerData } from '@/engine/model/project/SkinLayerData';
import { SkinPageData } from '@/engine/model/project/SkinPageData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { SmartAnalyticsAndDebugData } from '@/engine/model/project/SmartAnalyticsAndDebugData';
import { SmartClusteringDebugData } from '@/engine/model/project/SmartClusteringDebugData';
import { ThemeData } from '@/engine/model/project/ThemeData';
import { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';

/** Makes the classes that documents name known to the reader, before any document is read. */
export class RegisterClasses {
  static readonly classes: readonly DataClass[] = [
    ProductData,
    ExtendedProductData,
    AdditionalFieldData,
    ProductFamily,
    BaseAttribute,
    BaseValue,
    AltersData,
    ModuleData,
    StepData,
    StepComponentData,
    BlankStepData,
    TransformData,
    AFSize,
    PrintsEditorStepData,
    SelectorComboboxTextStepComponentData,
    SelectorComboboxImageAndTextStepComponentData,
    SelectorTiledListBigStepComponentData,
    SelectorTiledListMediumStepComponentData,
    ProjectData,
    ProjectExtraData,
    ProjectSaveData,
    ProjectParamsData,
    WorkspaceData,
    ThemeData,
    SkinData,
    PagesSettings,
    CalendarContent,
    SlideCopyData,
    WorkspacePageData,
    AFRect,
    ComponentPolicyData,
    AssetTagData,
    SkinPageData,
    SkinLayerData,
    HolidayData,
    FileData,
    PresentationModel,
    PresentationAdditionalFields,
    UserCelebrationData,
    AssetData,
    FontAssetData,
    FontFaceAssetData,
    ImageAssetData,
    FrameAssetData,
    SimpleProjectParamsData,
    MobileProjectDebugData,
    SmartAnalyticsAndDebugData,
    AlgorithmDebugData,
    SmartClusteringDebugData,
    SimpleClusterDebugData,
    SimpleClusterPhotoDebugData,
    SaveProjectDebugData,
    CompData,
    AnimationData,
    CompPositionData,
    EdgeMetricDimensions,
    MetricEdge,
    SlideData,
    SlideExtraData,
    SlideLayoutExtraData,
    BackgroundData,
    EditableImageData,
    BackgroundPositioningData,
    SmartThemePageConfig,
    BaseCalendarCompData,
    CalendarLayoutData,
    CalendarTextFormat,
    CalendarCompData,
    VarnelLabelData,
    ColoredRectData,
    SimpleFrameData,
    ContentImageData,
    GroupCompData,
    LogoData,
    BarcodeData,
    CalendarLabelData,
    CalendarYearLabelData,
    CalendarMonthLabelData,
    CalendarCompWeekData,
    AdvancedEditorStepData,
    SimpleEditorStepData,
    TemplatedStepComponentData,
    MetricDimensions,
    HorizontalPosition,
    VerticalPosition,
    SizeWithUnits,
    LayoutAssetData,
    ClipartData,
    EllipseData,
    RoundedRectangleData,
    UsedPhoto,
    GridCalendarLayoutData,
    HorizontalLineLayoutData,
    MonthVerticalLineLayoutData,
  ];

  /** Names under which documents know a class besides its own. */
  static readonly classesByName: readonly (readonly [string, DataClass])[] = [
    ['Size', AFSize],
    ['Rect', AFRect],
  ];

  static register(): void {
    for (const dataClass of RegisterClasses.classes) ClassRegistry.initClass(dataClass);
    for (const [name, dataClass] of RegisterClasses.classesByName) ClassRegistry.registerClassByName(dataClass, name);
  }
}
