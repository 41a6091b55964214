import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type ImageRect = { x?: number | null; y?: number | null; width?: number | null; height?: number | null };
type BackgroundPart = {
  imageRect?: ImageRect | null;
  metricDimensions?: {
    horizontalPosition?: { align?: string | null } | null;
    verticalPosition?: { align?: string | null } | null;
  } | null;
  positioningData?: object;
};
type Before = {
  slides: {
    background?: {
      applyPrimaryBackgroundToFullPage?: boolean;
      primary?: BackgroundPart | null;
      secondary?: BackgroundPart | null;
    } | null;
  }[];
};

type Workspace = { splitType?: string } | null;
type Project = { workspace?: Workspace; coverWorkspace?: Workspace; blockWorkspace?: Workspace };
type Aligns = { horizontal: string; vertical: string };

/** Runs as the step to version 23. */
export class MigrationTool_20_NewBackgroundPositioningData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    slides(presentation).forEach(({ background }, slideIndex) => {
      const split = this.splitType(slideIndex);
      const fullPage = background?.applyPrimaryBackgroundToFullPage === true;
      if (background?.primary) position(background.primary, defaultAligns(fullPage ? 'joined' : split, true));
      if (background?.secondary) position(background.secondary, defaultAligns(split, false));
    });
    return presentation;
  }

  private splitType(slideIndex: number): string | undefined {
    const project = this.projectData as Project | null;
    const family = this.productFamily as { productType?: string } | null;
    const { workspace, coverWorkspace: cover, blockWorkspace: block } = project ?? {};
    if (family?.productType === 'photobook' && cover && block) return (slideIndex === 0 ? cover : block).splitType;
    return (cover || block || workspace)?.splitType;
  }
}

/** The default looks towards the fold: there the two halves of a background meet. */
function defaultAligns(split: string | undefined, primary: boolean): Aligns {
  switch (split) {
    case 'joined':
      return { horizontal: 'center', vertical: 'middle' };
    case 'split_h':
      return { horizontal: primary ? 'right' : 'left', vertical: 'middle' };
    case 'split_v':
      return { horizontal: 'center', vertical: primary ? 'bottom' : 'top' };
    default:
      return { horizontal: 'none', vertical: 'none' };
  }
}

function position(part: BackgroundPart, defaults: Aligns): void {
  const { imageRect, metricDimensions } = part;
  let horizontalAlign = metricDimensions?.horizontalPosition?.align || 'none';
  let verticalAlign = metricDimensions?.verticalPosition?.align || 'none';
  let keepImageFilled = false;
  if (imageRect) {
    // A missing value is no gap, and no comparison with it holds.
    const { x = NaN, y = NaN, width = NaN, height = NaN } = imageRect;
    if (x === null || y === null || width === null || height === null) {
      keepImageFilled = true;
      horizontalAlign = defaults.horizontal;
      verticalAlign = defaults.vertical;
    } else {
      keepImageFilled = width >= 0.99 || height >= 0.99;
      horizontalAlign = detectAlign(x, width, ['left', 'center', 'right'], defaults.horizontal);
      verticalAlign = detectAlign(y, height, ['top', 'middle', 'bottom'], defaults.vertical);
    }
  }
  part.positioningData = { __type: 'BackgroundPositioningData', horizontalAlign, verticalAlign, keepImageFilled };
  delete part.metricDimensions;
}

function detectAlign(start: number, size: number, aligns: [string, string, string], preferred: string): string {
  const centre = start + size / 2;
  const fits = [start <= 0.01, centre >= 0.49 && centre <= 0.51, start + size >= 0.99];
  const candidates = aligns.filter((_, index) => fits[index]);
  return candidates.includes(preferred) ? preferred : (candidates[0] ?? 'none');
}
