import type { TransformData } from '@/engine/base/TransformData';
import { AssetFontSettings } from '@/engine/constants/AssetFontSettings';
import type { CalendarCelebrationType } from '@/engine/constants/CalendarCelebrationType';
import type { SlideCompType } from '@/engine/constants/SlideCompType';
import type { CalendarLayoutData } from '@/engine/model/document/CalendarLayoutData';
import type { CompData } from '@/engine/model/document/CompData';
import type { CalendarLayout } from './calendar/CalendarLayout';
import { VarnelSettingsValidator } from './VarnelSettingsValidator';

/** What the back end may change for a product. */
const CONFIGURABLE_SETTINGS = [
  'rasterizedProjectThumbSizePx',
  'logStretchedPrintsAfterResetImageRect',
  'mobileSetPagesBasedOnPhotosCountMode',
  'respectAdditionalPagesMultiplierWhileAddingSlides',
  'componentsExcludedFromAddingToSlide',
  'enableAutoScaleToOldComponentRatio',
  'enableSmartCropInContentImage',
  'fallbackFontFamily',
  'changingThemeLeavesTextFields',
  'defaultCanvasBorderSolidColorInHexFormat',
  'showNativeMobileAppLinksInAdvancedEditor',
  'scrollToTopMargin',
  'smartConsiderComponentsSharedBetweenSlideParts',
] as const satisfies readonly (keyof VarnelSettings)[];

/** How the engine works. The back end's overrides are stored as they come, so lists can be other iterables. */
export class VarnelSettings {
  rasterizedProjectThumbSizePx = 300;
  logStretchedPrintsAfterResetImageRect = true;
  /** Applying a layout moves the slide's unlocked components of these types to the top. */
  bringOnTopComponentTypesOnLayoutApply: SlideCompType[] = [];
  /** Applying a layout keeps components of these types for which the layout has no place. */
  keepComponentsTypesOnLayoutApply: SlideCompType[] = [];
  slideZoomWhileInEditBackgroundMode = 0.9;
  /** The number of chosen photos decides how many slides a new project has. */
  mobileSetPagesBasedOnPhotosCountMode = false;
  respectAdditionalPagesMultiplierWhileAddingSlides = false;
  /** What the user may do with a new component of a type. */
  defaultComponentsTransformData = new Map<SlideCompType, TransformData>();
  /** What a new component of a type is built from. */
  compDataTypeClassMap = new Map<string, new () => CompData>();
  /** These stay in the document, but no slide shows them. */
  componentsExcludedFromAddingToSlide: Iterable<SlideCompType> = [];
  enableAutoScaleToOldComponentRatio = false;
  /** A photo slot that receives a photo asks for a crop that follows the photo's subject. */
  enableSmartCropInContentImage = true;
  fallbackFontFamily = AssetFontSettings.defaultFontFamily;
  changingThemeLeavesTextFields = false;
  calendarLayoutsMap = new Map<string, CalendarLayout>();
  calendarLayoutsDataMap = new Map<string, new () => CalendarLayoutData>();
  calendarCelebrationTypes: CalendarCelebrationType[] = [];
  /** A text such as "#ff0000", or empty. */
  defaultCanvasBorderSolidColorInHexFormat = '';
  showNativeMobileAppLinksInAdvancedEditor = false;
  scrollToTopMargin = 0;
  /** Components that reach into both halves of a split slide take space from each half's photos. */
  smartConsiderComponentsSharedBetweenSlideParts = false;
  defaultRecentlyUsedFontCount = 3;
  showDpiWarningsOnSpecifiedEditor = (_editor?: unknown): boolean => true;

  constructor() {
    CONFIGURABLE_SETTINGS.forEach((name) => VarnelSettingsValidator.configurableFromExtraParams(name));
  }

  getCompDataTypeClass(type: string): (new () => CompData) | null {
    return this.compDataTypeClassMap.get(type) ?? null;
  }
}
