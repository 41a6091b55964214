import type { RectRecord } from '@/common/Rect';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CoverWorkspacePageData } from '@/engine/geometry/CoverWorkspacePageData';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';

const mmPerInch = 25.4;

/** One page format. The sizes cover the whole spread where two pages are seen together. */
export class WorkspacePage {
  readonly id: string;
  /** Between the two halves of a cover; 0 for all other pages. */
  readonly spineWidthInMM: number;
  readonly allowLayoutChange: boolean;
  /** Print pixels without the spine; none until the engine has measured the page. */
  readonly widthInPx: number | undefined;
  readonly heightInPx: number | undefined;
  /** The trimmed page on paper, of which a spine takes its strip; null until the engine has measured the page. */
  readonly contentRectMM: Readonly<SizeLike> | null;
  /** The page with what the lab trims off, in fractions of the trimmed page. */
  readonly bleedBox: RectRecord;
  private readonly width: number;
  private readonly height: number;

  constructor(
    document: WorkspacePageData,
    readonly splitType: WorkspaceSplit,
  ) {
    this.id = document.id;
    this.width = document.width;
    this.height = document.height;
    this.widthInPx = document.contentRectPX?.width;
    this.heightInPx = document.contentRectPX?.height;
    this.contentRectMM = document.contentRectMM;
    this.bleedBox = measureBleedBox(document);
    this.spineWidthInMM = document instanceof CoverWorkspacePageData ? document.currentSpineWidthMM : 0;
    this.allowLayoutChange = document.componentPolicy?.layoutsObject?.transformer ?? true;
  }

  get widthInMM(): number {
    return this.width * (this.splitType === WorkspaceSplit.HORIZONTAL ? 2 : 1) + this.spineWidthInMM;
  }

  get heightInMM(): number {
    return this.height * (this.splitType === WorkspaceSplit.VERTICAL ? 2 : 1);
  }

  get widthInInches(): number {
    return this.widthInMM / mmPerInch;
  }

  get heightInInches(): number {
    return this.heightInMM / mmPerInch;
  }

  get aspectRatio(): number {
    return this.widthInMM / this.heightInMM;
  }

  /** Of one page, without the spine. */
  get singlePageAspectRatio(): number {
    return this.width / this.height;
  }
}

function measureBleedBox({ bleedBoxMM, contentRectMM }: WorkspacePageData): RectRecord {
  if (!bleedBoxMM || !contentRectMM) return { x: 0, y: 0, width: 1, height: 1 };
  const { width, height } = contentRectMM;
  return {
    x: bleedBoxMM.x / width,
    y: bleedBoxMM.y / height,
    width: bleedBoxMM.width / width,
    height: bleedBoxMM.height / height,
  };
}
