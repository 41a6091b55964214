import { SlideCompType } from '@/engine/constants/SlideCompType';

const ProjectSettingsDefaultOptions = {
  dynamicLayoutMarginMM: 10,
  dynamicLayoutPhotosGapMM: 4,
} as const;

/** Components that a designer put there to be seen. */
export const SIGNIFICANT_TYPES: readonly SlideCompType[] = [
  SlideCompType.CLIPART,
  SlideCompType.ELLIPSE,
  SlideCompType.ROUNDED_RECT,
  SlideCompType.VARNEL_LABEL,
];

/** How the photo areas of a theme's slides are measured. Shares run from 0 to 1. */
export class ContentImagesBoundingRectCreatorOptions {
  /** Neither photo slots nor in the way of photos. */
  skippedNonImageComponentTypes: readonly SlideCompType[] = [
    SlideCompType.BARCODE,
    SlideCompType.LOGO,
    SlideCompType.CALENDAR,
    SlideCompType.CALENDAR_WEEK,
    SlideCompType.CALENDAR_MONTH_LABEL,
    SlideCompType.CALENDAR_YEAR_LABEL,
  ];
  /** Nothing reads it. */
  themePageChangeToJoinedWhenContentImageOnBothPartsMoreThan = 0.25;
  /** A part with photo slots only gives all its room to a collage. */
  increaseContentImageBoundingRectWhenNoOtherComponents = true;
  /** How much of their box photo slots must fill before a collage may replace them. */
  rectAllowToChangeForImagesOccupyingMoreThanRectArea = 0.8;
  /** How much of its part that box must cover as well. */
  rectAllowToChangeForRectOccupyingMoreThanSlideArea = 0.5;
  selectContentImageOrnamentWhenIsUsedMoreThan = 0.5;
  /** From this share of tilted photo slots on, every collage has tilted photos. */
  percentageThresholdOfGeneratingOnlyCollagesWithRotations = 0.8;
  /** How much of the slide a component must cover on either side of the fold to count as shared. */
  percentageAreaThresholdWhenComponentBecomesSignificant = 0.1;
  elementTypesConsideredAsSharedBetweenWorkspaceParts = SIGNIFICANT_TYPES;
  defaultDynamicLayoutMarginMM: number = ProjectSettingsDefaultOptions.dynamicLayoutMarginMM;
  defaultDynamicLayoutPhotosGapMM: number = ProjectSettingsDefaultOptions.dynamicLayoutPhotosGapMM;

  constructor(options: Partial<ContentImagesBoundingRectCreatorOptions> = {}) {
    Object.assign(this, options);
  }
}
