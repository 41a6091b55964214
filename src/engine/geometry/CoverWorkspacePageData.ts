import type { EditorSegments } from '@/engine/model/EditorSegments';
import { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';

/** Answers a width in millimetres. */
export type SpineWidthCalculator = (appModels: EditorSegments) => number;

const OWN_FIELDS: ReadonlySet<string> = new Set([
  'calculateSpineWidthMM',
  // These say which fields are written. A copied list would write the spine width.
  '__nonSerializableFields',
  '__serializableName',
]);

/** The page format of a photobook's cover, which knows how wide the spine is now. It is written as a plain format. */
export class CoverWorkspacePageData extends WorkspacePageData {
  static className = 'CoverWorkspacePageData';

  currentSpineWidthMM = 0;
  calculateSpineWidthMM: SpineWidthCalculator;

  /** No document should name this class, but the reader builds whatever one names, and without arguments. */
  constructor(calculateSpineWidthMM: SpineWidthCalculator = () => 0) {
    super();
    this.__type = WorkspacePageData.className;
    this.calculateSpineWidthMM = calculateSpineWidthMM;
    this.markAsNonSerializable('currentSpineWidthMM', 'calculateSpineWidthMM');
  }

  /** Takes over every field of the page. Lists and records are shared, not copied. */
  fillWithWorkspacePageData(page: WorkspacePageData): void {
    const fields = Object.entries(page).filter(([field]) => !OWN_FIELDS.has(field));
    Object.assign(this, Object.fromEntries(fields));
  }

  initSizeRectWithAppModels(splitType: string, appModels: EditorSegments): void {
    this.initSizeRects(splitType, appModels.productFamily.dpi, appModels);
  }

  /** The spine changes no box: it only takes its strip from the two pages beside it. */
  override initSizeRects(splitType: string, dpi?: number | null, appModels?: EditorSegments): void {
    if (appModels) this.currentSpineWidthMM = this.calculateSpineWidthMM(appModels);
    super.initSizeRects(splitType, dpi, appModels);
  }
}
