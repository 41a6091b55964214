/*
 * Wraps the engine's catalogue of design assets in objects for the editor and applies a chosen
 * layout to a slide. The lists are built once in the constructor, and the catalogue itself is kept
 * to be passed on to the engine. Applying a layout goes from the look-up through the download to
 * the editor bridge, then updates the slide and last frees photos that lost their slots. One
 * observable loading state both informs the screens and keeps a second layout from starting
 * meanwhile.
 */
import { flow, observable } from 'mobx';
import type { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { YolEditorBridge } from '@/editor/bridge/YolEditorBridge';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { FontAsset } from '@/editor/presentation/FontAsset';
import { ImageAsset } from '@/editor/presentation/ImageAsset';
import { LayoutAsset, type LayoutAssetHost } from '@/editor/presentation/LayoutAsset';
import type { Presentation } from '@/editor/presentation/Presentation';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { getSegments, type SegmentsSource } from '@/editor/util/getSegments';
import type { AssetsModel } from '@/engine/assets/AssetsModel';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';

/**
 * The narrow part of the editor store that is needed here, so a test can stand in with a small
 * object. Product family and presentation are null while there is none.
 */
export interface AssetsHost extends SegmentsSource, LayoutAssetHost {
  readonly productFamily: Pick<ProductFamily, 'id' | 'toServerJSON'> | null;
  readonly presentation: Pick<Presentation, 'updateSlideFromJSON' | 'toServerJSON' | 'getNumberOfPhotosByUuid'> | null;
  readonly projectPhotos: Pick<ProjectPhotos, 'deleteByUuid'>;
  getEditorBridge(options: { readonly editorType: EditorType }): Pick<YolEditorBridge, 'setLayoutForSlide'>;
}

/** The design assets that the open project may use. A new catalogue makes a new object. */
export class Assets {
  readonly backgrounds: readonly ImageAsset[];
  readonly cliparts: readonly ImageAsset[];
  readonly layouts: readonly LayoutAsset[];
  readonly fonts: readonly FontAsset[];
  /**
   * The one value here that changes after construction, hence a box of its own instead of making
   * the whole object observable.
   */
  private readonly layoutState = observable.box<LoadingState>(LoadingState.DONE);

  constructor(
    private readonly originalJson: AssetsModel,
    private readonly editorStore: AssetsHost,
  ) {
    const { background, clipart, layout, font } = originalJson;
    // A catalogue without this kind of asset gives an empty list, so the look-ups below need no
    // check for a missing one.
    this.backgrounds = background?.map((asset) => new ImageAsset(asset)) ?? [];
    this.cliparts = clipart?.map((asset) => new ImageAsset(asset)) ?? [];
    // The empty array that readLayout returns for a damaged layout vanishes in flatMap: of three
    // layouts with one damaged, two remain.
    this.layouts = layout?.toArray().flatMap((asset) => this.readLayout(asset)) ?? [];
    this.fonts = font?.map((asset) => new FontAsset(asset)) ?? [];
  }

  getBackgroundAssetById(id: string): ImageAsset | undefined {
    return this.backgrounds.find((asset) => asset.id === id);
  }

  getClipartAssetById(id: string): ImageAsset | undefined {
    return this.cliparts.find((asset) => asset.id === id);
  }

  getFontAssetByFontFamilyName(name: string): FontAsset | undefined {
    return this.fonts.find((asset) => asset.fontFamilyName === name);
  }

  /** When it is done, the slide has new photo slots and texts, and some of the old ones may be gone. */
  get isApplyingLayout(): boolean {
    return this.layoutState.get() === LoadingState.LOADING;
  }

  /** Of the layout that was chosen last. */
  get hasLayoutFailed(): boolean {
    return this.layoutState.get() === LoadingState.ERROR;
  }

  /** Downloads the layout's content where that wasn't done. While one layout is being applied, no other one is. */
  readonly applyLayoutForSlide = flow(function* (
    this: Assets,
    slideId: string,
    layoutId: string,
    tagId: string,
    page: PageSide,
    editorType: EditorType,
  ) {
    // A second call is dropped, not queued: its promise resolves without any change.
    if (this.isApplyingLayout) return;
    // A flow runs synchronously up to its first yield, so the state is LOADING before the caller
    // gets its promise back. That closes the gap for a quick second tap.
    this.layoutState.set(LoadingState.LOADING);
    let endState: LoadingState = LoadingState.DONE;
    const { editorStore } = this;
    // Taken before the first yield. The presentation held here is compared later with the store's
    // current one to notice that the project was closed or opened again.
    const { productFamily, product, project, presentation, projectPhotos } = editorStore;
    // Filled by the bridge while it works and read only after it has succeeded.
    const removedUuids: string[] = [];
    const onRemoveComponent = (component: CompData) => {
      // Texts, other components and image slots without a photo have nothing to free. The id of
      // the file data is the photo's uuid.
      if (component instanceof ContentImageData && component.fileData) removedUuids.push(component.fileData.id);
    };
    try {
      const layout = this.getLayout(layoutId);
      yield* wait(layout.fetchPresentationFragment());
      const { layoutType, presentationFragment } = layout;
      if (!presentationFragment) throw new Error('The content of the layout is missing');
      // Left is the primary part and right the secondary one. A full-spread layout ignores this
      // and takes both.
      const singlePart = page === 'left' ? WorkspacePart.PRIMARY : WorkspacePart.SECONDARY;
      // The bridge gets a function for the segments, not the segments themselves, so the documents
      // are written when it asks for them. The catalogue goes along as the assets.
      const segments = yield* wait(
        editorStore.getEditorBridge({ editorType }).setLayoutForSlide(
          () => ({
            ...getSegments({ productFamily, product, project, presentation }),
            assets: this.originalJson,
          }),
          slideId,
          JSON.stringify(presentationFragment.toServerJSON()),
          layoutId,
          tagId,
          layoutType === SlideLayoutMode.FULL_SPREAD ? WorkspacePart.BOTH : singlePart,
          onRemoveComponent,
        ),
      );
      // The project was closed. Opened again, it still has the slots whose photos would be forgotten here.
      if (presentation !== editorStore.presentation) return;
      // Has to come before the count below, which would otherwise still find the old slots and
      // keep photos that nothing shows.
      presentation?.updateSlideFromJSON(slideId, segments.presentation);
      // Only now: after a failure the slots are still there and need their photos.
      for (const uuid of removedUuids) {
        // A photo that was removed from one slot but is still in another has a count of 1 and
        // stays; with a count of 0 it is forgotten.
        if (!presentation?.getNumberOfPhotosByUuid(uuid)) projectPhotos.deleteByUuid(uuid);
      }
    } catch (error) {
      // The error ends here: the promise resolves even then, and a caller learns of the failure
      // from hasLayoutFailed.
      endState = LoadingState.ERROR;
      const extra = { layoutId, slideId, tagId, page, editorType, productFamily: productFamily?.id };
      editorStore.services.errorTracking.logError(error, extra);
      toast.show({ type: 'error', text1: t('common:defaultErrorMessage.text') });
    } finally {
      // Runs after the early return for a closed project too, which ends as DONE. Without it the
      // guard at the top would refuse all later layouts.
      this.layoutState.set(endState);
    }
  });

  toServerJSON(): AssetsModel {
    return this.originalJson;
  }

  /** Nothing for one that can't be read: the others are still good. */
  private readLayout(asset: LayoutAssetData): LayoutAsset | [] {
    try {
      return new LayoutAsset(asset, this.editorStore);
    } catch (error) {
      // The entry itself may be what is missing, so its id is read with care; a throw here would
      // cost the other layouts as well.
      this.editorStore.services.errorTracking.logError(error, { layoutId: asset?.id });
      return [];
    }
  }

  private getLayout(id: string): LayoutAsset {
    const layout = this.layouts.find((asset) => asset.id === id);
    // Thrown inside the try of applyLayoutForSlide, so an unknown id ends as a logged error and a
    // toast.
    if (!layout) throw new Error(`There is no layout ${id}`);
    return layout;
  }
}
