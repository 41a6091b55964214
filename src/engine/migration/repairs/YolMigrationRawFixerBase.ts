import { YolMigrationFixerBase } from './YolMigrationFixerBase';

/** A component as parsed from its stored JSON, with the keys that the passes read or mend. */
export type RawComponent = {
  id?: string | null;
  type?: string;
  assetId?: string | null;
  coordinateType?: string | null;
  shouldSmartCrop?: boolean;
  personalizeId?: unknown;
  color?: unknown;
  textAlign?: string;
  verticalAlign?: string | null;
};

export type RawBackground = { primary?: RawComponent | null; secondary?: RawComponent | null };

export type RawSlide = { id?: string; components: RawComponent[]; background?: RawBackground | null };

export type RawPresentation = {
  slides: RawSlide[];
  globalComponents: RawComponent[];
  additionalFields?: { userCelebrations?: unknown[] | null } | null;
  editorDpi?: number | null;
};

/** A repair pass on a presentation as parsed from its stored JSON. */
export abstract class YolMigrationRawFixerBase extends YolMigrationFixerBase<RawPresentation> {}

/** The slides in their order. Old saves left empty places among them, which are dropped when the document is opened. */
export function getSlides(presentation: RawPresentation): RawSlide[] {
  return presentation.slides.filter(Boolean);
}

/** Runs the mend on the components of every slide, then on the global ones. Empty places are passed over. */
export function forEachComponent(presentation: RawPresentation, mend: (component: RawComponent) => void): void {
  forEachSlideComponent(presentation, mend);
  presentation.globalComponents.forEach((component) => component && mend(component));
}

export function forEachSlideComponent(presentation: RawPresentation, mend: (component: RawComponent) => void): void {
  for (const { components } of getSlides(presentation)) components.forEach((component) => component && mend(component));
}
