import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents, slides } from './walk';

type Place = { x: number; y: number; width: number; height: number };
type BackgroundPart = { [Key in keyof Place]?: number | null } & { coordinateType?: string };
type Component = { coordinateType?: string };
type Before = {
  slides: {
    background?: {
      applyPrimaryBackgroundToFullPage?: boolean;
      primary?: BackgroundPart | null;
      secondary?: BackgroundPart | null;
    } | null;
    components: Component[];
  }[];
  globalComponents: Component[];
};

/** Runs as the step to version 24. */
export class MigrationTool_21_CompCoordinateType extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { background } of slides(presentation)) {
      const primaryWidth = background?.applyPrimaryBackgroundToFullPage ? 1 : 0.5;
      if (background?.primary) place(background.primary, { x: 0, y: 0, width: primaryWidth, height: 1 });
      if (background?.secondary) place(background.secondary, { x: 0.5, y: 0, width: 0.5, height: 1 });
    }
    for (const component of [...slideComponents(presentation), ...globalComponents(presentation)]) {
      component.coordinateType = 'contentBox';
    }
    return presentation;
  }
}

/** A background covers the whole bleed box or one half of it, so its place snaps to one of these. */
function place(part: BackgroundPart, fallback: Place): void {
  const { x, y, width, height } = part;
  part.coordinateType = 'bleedBox';
  if (isSet(x) && isSet(y) && isSet(width) && isSet(height)) {
    part.x = x <= 0 ? 0 : 0.5;
    part.y = y <= 0 ? 0 : 0.5;
    part.width = width >= 1 ? 1 : 0.5;
    part.height = height >= 1 ? 1 : 0.5;
  } else {
    Object.assign(part, fallback);
  }
}

function isSet(value: number | null | undefined): value is number {
  return value !== null && value !== undefined;
}
