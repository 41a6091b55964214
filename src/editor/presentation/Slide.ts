import { type IObservableValue, observable, runInAction } from 'mobx';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { Parameters } from '@/editor/project/Parameters';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { Project } from '@/editor/project/Project';
import type { LayoutTag } from '@/editor/project/Theme';
import type { Workspace } from '@/editor/project/Workspace';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { LayoutTagUtil } from '@/editor/util/LayoutTagUtil';
import { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import type { CompData } from '@/engine/model/document/CompData';
import { SlideData } from '@/engine/model/document/SlideData';
import { randomUUID } from '@/platform/randomUUID';
import { createSlideComponent } from './createSlideComponent';
import { ImageSlot, type ImageSlotHost } from './ImageSlot';
import type { LayoutAsset } from './LayoutAsset';
import { SlideBackground } from './SlideBackground';
import type { SlideComponent } from './SlideComponent';
import { Text } from './Text';

export interface SlideHost extends ImageSlotHost {
  readonly productFamily: ProductFamily | null;
  readonly project: Project | null;
  readonly assets: { readonly layouts: readonly LayoutAsset[] } | null;
}

/** What the customer sees and changes. */
interface SlideContent {
  readonly components: readonly SlideComponent[];
  readonly background: SlideBackground;
  readonly layoutMode: SlideLayoutMode;
  readonly primaryLayoutTagId: string;
  readonly secondaryLayoutTagId: string;
  readonly primaryLayoutAssetId: string;
  readonly secondaryLayoutAssetId: string;
}

/** One page of the open presentation, or two that are seen together. */
export class Slide {
  id: string;
  /** In milliseconds since 1970. */
  creationTime: number;
  private originalJson: SlideData;
  /** Components that the editor doesn't draw, by their place in the document. The lab prints them. */
  private undrawnComponents: ReadonlyMap<number, CompData> = new Map();
  // Two observable values in place of observable fields, as photo slots have one: prints come by the hundred.
  private readonly place: IObservableValue<number>;
  private readonly content: IObservableValue<SlideContent>;

  /** The editor store's project and product family must be there. */
  constructor(
    readonly editorStore: SlideHost,
    originalJson?: SlideData,
    index = -1,
  ) {
    this.originalJson = originalJson ?? new SlideData();
    this.id = originalJson?.id ?? randomUUID();
    this.creationTime = originalJson?.creationTime ?? Date.now();
    this.place = observable.box(index);
    this.content = observable.box(originalJson ? this.read(originalJson) : this.createContent(), { deep: false });
    this.presetLayoutTags();
  }

  /** Its place in the presentation; -1 while it has none. */
  get index(): number {
    return this.place.get();
  }

  /** In the document's order, from the lowest to the topmost. */
  get components(): readonly SlideComponent[] {
    return this.content.get().components;
  }
  set components(components: readonly SlideComponent[]) {
    this.change({ components });
  }

  get background(): SlideBackground {
    return this.content.get().background;
  }

  /** Whether each page of a spread has a layout of its own. */
  get layoutMode(): SlideLayoutMode {
    return this.content.get().layoutMode;
  }

  get imageSlots(): readonly ImageSlot[] {
    return this.components.filter((component) => component instanceof ImageSlot);
  }

  get customerPhotoCount(): number {
    return this.imageSlots.filter(({ hasCustomerPhoto }) => hasCustomerPhoto).length;
  }

  get emptyImageSlots(): readonly ImageSlot[] {
    return this.imageSlots.filter(({ source }) => !source);
  }

  get texts(): readonly Text[] {
    return this.components.filter((component) => component instanceof Text);
  }

  get isEditableTextAvailable(): boolean {
    return this.texts.some(({ isEditable }) => isEditable);
  }

  get parameters(): Parameters {
    return this.editorStore.project!.getParametersBySlideId(this.id);
  }

  /** How many copies are ordered; 0 when none are recorded. */
  get quantity(): number {
    return this.parameters.getSlideRefQuantity(this.id);
  }

  get workspace(): Workspace | null {
    return this.parameters.getWorkspaceBySlideIndex(this.index, this.editorStore.productFamily!.productType);
  }

  /** Its own format: those of a canvas of several pieces can differ. */
  get workspacePage(): WorkspacePage | null {
    const { workspace } = this;
    const { productType } = this.editorStore.productFamily!;
    return workspace?.getWorkspacePageBySlideIndex(this.index, productType) ?? workspace?.pages[0] ?? null;
  }

  /** Under which layouts are offered in the slide's layout mode. */
  get layoutTags(): readonly LayoutTag[] {
    const { productFamily, assets } = this.editorStore;
    const theme = this.parameters.getThemeBySlideIndex(this.index, productFamily!.productType);
    const layouts = assets?.layouts.filter(({ layoutType }) => layoutType === this.layoutMode) ?? [];
    const usedTags = new Set(layouts.flatMap(({ tags }) => tags));
    return theme?.layoutTags.filter(({ id }) => usedTags.has(id)) ?? [];
  }

  updateIndex(index: number): void {
    runInAction(() => this.place.set(index));
  }

  /** After a step of the engine. Id and index stay. */
  updateFromJSON(originalJson: SlideData): void {
    const formerTexts = this.texts;
    this.originalJson = originalJson;
    this.creationTime = originalJson.creationTime;
    this.change(this.read(originalJson));
    for (const text of this.texts) {
      const former = formerTexts.find(({ id }) => id === text.id);
      if (former) text.replace(former);
    }
  }

  /**
   * A copy without the customer's photos and texts that belongs to no presentation yet. It is made from the document as
   * it was last written.
   */
  clone(): Slide {
    const document = BindUtil.cloneAFDataObject(this.originalJson);
    // Two components with one id would count as one, also those that aren't drawn, and backgrounds.
    for (const component of [...document.components, ...document.background.getAllBackgroundImages()]) {
      component.id = randomUUID();
    }
    // Still under the old id, by which it finds its parameters.
    const copy = new Slide(this.editorStore, document);
    copy.id = randomUUID();
    for (const slot of copy.imageSlots) if (!slot.hasThemePhoto) slot.clearSource();
    for (const text of copy.texts) if (text.isEditable) text.applyText('');
    return copy;
  }

  /** The first one on offer where none is chosen, or one that the theme lacks: pages are preset to tags by their family. */
  getSelectedLayoutTagId(page: PageSide): string {
    const { primaryLayoutTagId, secondaryLayoutTagId } = this.content.get();
    const tagId = this.isSecondary(page) ? secondaryLayoutTagId : primaryLayoutTagId;
    const { layoutTags } = this;
    return (layoutTags.find(({ id }) => id === tagId) ?? layoutTags[0])?.id ?? tagId;
  }

  setSelectedLayoutTagId(tagId: string, page: PageSide): void {
    this.change(this.isSecondary(page) ? { secondaryLayoutTagId: tagId } : { primaryLayoutTagId: tagId });
  }

  getSelectedLayoutAssetId(page: PageSide): string {
    const { primaryLayoutAssetId, secondaryLayoutAssetId } = this.content.get();
    return this.isSecondary(page) ? secondaryLayoutAssetId : primaryLayoutAssetId;
  }

  getLayoutAssetsForSelectedTagForPage(page: PageSide): readonly LayoutAsset[] {
    const tagId = this.getSelectedLayoutTagId(page);
    const layouts = this.editorStore.assets?.layouts ?? [];
    return layouts.filter(({ tags, layoutType }) => layoutType === this.layoutMode && tags.includes(tagId));
  }

  toServerJSON(): SlideData {
    const { originalJson } = this;
    const { components, background, layoutMode, ...layoutIds } = this.content.get();
    const documents: CompData[] = components.map((component) => component.toServerJSON());
    // In rising order, so that each finds the place that it had.
    for (const [index, document] of this.undrawnComponents) documents.splice(index, 0, document);
    originalJson.id = this.id;
    originalJson.components = new BindArray(documents);
    originalJson.creationTime = this.creationTime;
    originalJson.layoutMode = layoutMode;
    originalJson.background = background.toServerJSON();
    Object.assign(originalJson.slideLayoutExtraData, layoutIds);
    return originalJson;
  }

  private isSecondary(page: PageSide): boolean {
    return this.layoutMode === SlideLayoutMode.SINGLE_PAGE && page !== 'left';
  }

  private change(change: Partial<SlideContent>): void {
    runInAction(() => this.content.set({ ...this.content.get(), ...change }));
  }

  private read({ components, background, layoutMode, slideLayoutExtraData }: SlideData): SlideContent {
    const { editorStore, workspace, workspacePage } = this;
    const undrawnComponents = new Map<number, CompData>();
    const drawnComponents: SlideComponent[] = [];
    components.forEach((document, index) => {
      const component = createSlideComponent(document, editorStore, workspace, workspacePage);
      if (component) drawnComponents.push(component);
      else undrawnComponents.set(index, document);
    });
    this.undrawnComponents = undrawnComponents;
    return {
      components: drawnComponents,
      background: new SlideBackground(editorStore, workspace, background, workspacePage),
      layoutMode,
      primaryLayoutTagId: slideLayoutExtraData.primaryLayoutTagId,
      secondaryLayoutTagId: slideLayoutExtraData.secondaryLayoutTagId,
      primaryLayoutAssetId: slideLayoutExtraData.primaryLayoutAssetId,
      secondaryLayoutAssetId: slideLayoutExtraData.secondaryLayoutAssetId,
    };
  }

  /** White and empty. */
  private createContent(): SlideContent {
    const background = new SlideBackground(this.editorStore, null, this.originalJson.background, null, true);
    background.primary!.backgroundColor = '#FFFFFF';
    return { ...this.read(this.originalJson), background };
  }

  /** By the number of photos on each page, where the product family has a rule for it. */
  private presetLayoutTags(): void {
    const familyId = this.editorStore.productFamily!.id;
    const count = (side: PageSide) =>
      this.imageSlots.filter(({ page }) => page === side || page === 'both' || page === 'full').length;
    LayoutTagUtil.getLayoutTagIdForPage(familyId, count('left'), this, 'left');
    LayoutTagUtil.getLayoutTagIdForPage(familyId, count('right'), this, 'right');
  }
}
