/*
 * Lets a tester share the first slide of the open project as a picture, and its photo places as
 * JSON text. The picture needs a view, which `setViewShotRef` must have received before
 * `captureThumbnail` runs; the photo places come from the presentation alone. The methods that
 * capture and prepare throw when something is missing, and the ones that save pass their work to
 * `tell`, which turns a failure into a toast.
 */
import { makeAutoObservable, observableRef } from 'mobx';
import type { CapturedView } from '@/editor/kinds/viewHandles';
import { fileSystem } from '@/platform/fileSystem';
import { sharing } from '@/platform/sharing';
import { toast } from '@/platform/toast';
import type { CreationVariantImageSlotPosition } from './CreationVariant';
import { CrossSellingUtil } from './CrossSellingUtil';

interface FirstSlide {
  readonly imageSlots: readonly CreationVariantImageSlotPosition[];
}

export interface ThumbnailGenerationOwner {
  readonly editorStore: {
    readonly product: { readonly displayName: string } | null;
    readonly productFamily: { readonly productType: string } | null;
    readonly presentation: { readonly slides: readonly FirstSlide[] } | null;
  };
}

/** In pixels. */
const thumbnailWidth = 800;

/** For testers: makes the picture and the photo places of a proposition from the first page of an open project. */
export class ThumbnailGeneration {
  /** Of the first slide alone, while the editor shows it. */
  viewShotRef: CapturedView | null = null;
  /** The editor shows the view that is captured. */
  isGeneratorInjected = false;

  constructor(readonly rootStore: ThumbnailGenerationOwner) {
    // Only the reference to the view is observed; the view itself stays as it came. Bound methods
    // can be handed on as callbacks.
    makeAutoObservable(this, { rootStore: false, viewShotRef: observableRef }, { autoBind: true });
  }

  /**
   * True for a presentation without slides too, for which `getFirstSlide` throws.
   */
  get isThumbnailGeneratorAvailable(): boolean {
    return this.rootStore.editorStore.presentation !== null;
  }

  /**
   * Losing the view also lowers the flag, so the generator has to be injected again before the
   * next picture.
   */
  setViewShotRef(view: CapturedView | null): void {
    this.viewShotRef = view;
    if (!view) this.isGeneratorInjected = false;
  }

  injectThumbnailGeneratorToEditor(): void {
    this.isGeneratorInjected = true;
  }

  /** Answers with the address of the picture. */
  async captureThumbnail(): Promise<string> {
    if (!this.viewShotRef) throw new Error('The capture-view reference is not set');
    // Called only for its check: without a first slide it throws before anything is captured.
    this.getFirstSlide();
    // Type 'book' and name 'A4/A5' give the file name 'book-A4-A5'.
    const { product, productFamily } = this.rootStore.editorStore;
    // A name may hold what parts folders.
    const fileName = `${productFamily?.productType}-${product?.displayName}`.replace(/[\\/:]/g, '-');
    const uri = await this.viewShotRef.capture({ width: thumbnailWidth, fileName });
    // A capture that returns an address is not enough: the file must also be found there with a
    // checksum.
    if (!(await fileSystem.getInfo(uri))?.md5) throw new Error('File did not save properly');
    return uri;
  }

  prepareImageSlotsData(): string {
    return JSON.stringify(CrossSellingUtil.mapImageSlotsToSlotPositions(this.getFirstSlide().imageSlots), null, 2);
  }

  /**
   * The capture runs inside the callback, so its errors reach the toast as well.
   */
  async saveThumbnail(): Promise<void> {
    await tell('Nie udało się zapisać miniatury', async () =>
      sharing.shareFile(await this.captureThumbnail(), 'Miniatura'),
    );
  }

  async saveImageSlotPositionData(): Promise<void> {
    await tell('Nie udało się zapisać danych ImageSlotów', async () =>
      sharing.shareText(this.prepareImageSlotsData(), 'Dane ImageSlotów', "Dane ImageSlot'ów"),
    );
  }

  async saveThumbnailAndImageSlotPositionData(): Promise<void> {
    await tell('Nie udało się zapisać danych lub miniatury', () =>
      Promise.reject(new Error('This method is only available for IOS')),
    );
  }

  /**
   * No presentation and an empty list of slides end in the same error.
   */
  private getFirstSlide(): FirstSlide {
    const slide = this.rootStore.editorStore.presentation?.slides[0];
    if (!slide) throw new Error('Presentation is not set and cannot get information about first slide');
    return slide;
  }
}

/** The testers read Polish. */
async function tell(failure: string, work: () => Promise<unknown>): Promise<void> {
  try {
    // Awaited here, so that a rejection is caught below and the promise of `tell` still resolves.
    await work();
  } catch (error) {
    // The toast doesn't hide by itself, which leaves time to read the cause in its second line.
    toast.show({ type: 'error', text1: failure, text2: (error as Error).message, autoHide: false });
  }
}
