import type { PageSide } from '@/editor/kinds/PagePosition';
import type { Parameters } from '@/editor/project/Parameters';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { Project } from '@/editor/project/Project';
import type { LayoutTag } from '@/editor/project/Theme';
import type { Workspace } from '@/editor/project/Workspace';
import { notBuilt } from '@/editor/util/notBuilt';
import type { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { ImageSlot, ImageSlotHost } from './ImageSlot';
import type { LayoutAsset } from './LayoutAsset';
import type { SlideBackground } from './SlideBackground';
import type { SlideComponent } from './SlideComponent';
import type { Text } from './Text';

export interface SlideHost extends ImageSlotHost {
  readonly productFamily: ProductFamily | null;
  readonly project: Project | null;
  readonly assets: { readonly layouts: readonly LayoutAsset[] } | null;
}

/** One page of the open presentation, or two that are seen together. */
export class Slide {
  id = '';
  components: readonly SlideComponent[] = [];
  background!: SlideBackground;
  /** In milliseconds since 1970. */
  creationTime = 0;
  /** Whether each page of a spread has a layout of its own. */
  layoutMode: SlideLayoutMode = 'singlePage';
  /** Of the left page, or of the whole spread. */
  primaryLayoutTagId = '';
  secondaryLayoutTagId = '';
  primaryLayoutAssetId = '';
  secondaryLayoutAssetId = '';

  constructor(
    readonly editorStore: SlideHost,
    _originalJson?: SlideData,
    /** Its place in the presentation; -1 while it has none. */
    public index = -1,
  ) {}

  get imageSlots(): readonly ImageSlot[] {
    return notBuilt();
  }

  get imageSlotsWithSource(): readonly ImageSlot[] {
    return notBuilt();
  }

  get emptyImageSlots(): readonly ImageSlot[] {
    return notBuilt();
  }

  get texts(): readonly Text[] {
    return notBuilt();
  }

  get isEditableTextAvailable(): boolean {
    return notBuilt();
  }

  get parameters(): Parameters {
    return notBuilt();
  }

  /** How many copies are ordered; 0 when none are recorded. */
  get quantity(): number {
    return notBuilt();
  }

  get workspace(): Workspace | null {
    return notBuilt();
  }

  /** Under which layouts are offered in the slide's layout mode. */
  get layoutTags(): readonly LayoutTag[] {
    return notBuilt();
  }

  updateIndex(index: number): void {
    notBuilt(index);
  }

  updateFromJSON(originalJson: SlideData): void {
    notBuilt(originalJson);
  }

  /** An empty copy that belongs to no presentation yet. */
  clone(): Slide {
    return notBuilt();
  }

  getSelectedLayoutTagId(page: PageSide): string {
    return notBuilt(page);
  }

  setSelectedLayoutTagId(tagId: string, page: PageSide): void {
    notBuilt(tagId, page);
  }

  getSelectedLayoutAssetId(page: PageSide): string {
    return notBuilt(page);
  }

  getLayoutAssetsForSelectedTagForPage(page: PageSide): readonly LayoutAsset[] {
    return notBuilt(page);
  }

  toServerJSON(): SlideData {
    return notBuilt();
  }
}
