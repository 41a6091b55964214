import { makeAutoObservable } from 'mobx';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { Slide } from '@/editor/presentation/Slide';
import type { Text } from '@/editor/presentation/Text';
import { ProductType } from '@/engine/constants/ProductType';
import { t } from '@/i18n/t';

export interface FocusedSurfaceHost {
  readonly productFamily: { readonly pagesPerSlide: number; readonly productType: ProductType } | null;
  readonly presentation: { readonly slides: readonly Slide[]; readonly numberOfPages: number } | null;
  isProductType(type: ProductType): boolean;
}

export const getPagesPerSlide = ({ productFamily }: Pick<FocusedSurfaceHost, 'productFamily'>): number =>
  productFamily?.pagesPerSlide || 1;

/** After both sides of the cover and the end paper inside it. */
const firstBlockPage = 3;

/**
 * The page that the customer looks at, counted over the whole book with its cover. The places of cover and end papers
 * are those of books that have two pages a slide and end papers.
 */
export class FocusedSurface {
  constructor(
    private readonly editorStore: FocusedSurfaceHost,
    public index: number,
  ) {
    makeAutoObservable<this, 'editorStore'>(this, { editorStore: false });
  }

  get slideIndex(): number {
    return Math.floor(this.index / getPagesPerSlide(this.editorStore));
  }

  get slide(): Slide | undefined {
    return this.editorStore.presentation?.slides[this.slideIndex];
  }

  get side(): PageSide {
    return this.index % 2 === 1 ? 'right' : 'left';
  }

  get isBeginningOfProject(): boolean {
    return this.index === 0;
  }

  get isEndOfProject(): boolean {
    return this.index === this.numberOfPages + firstBlockPage;
  }

  get isEndPaper(): boolean {
    const isSpread = getPagesPerSlide(this.editorStore) === 2;
    if (isSpread && !this.slide?.workspace?.areFirstAndLastPageNotEditable) return false;
    return this.side === 'left' ? this.index === firstBlockPage - 1 : this.isEndOfProject;
  }

  get allowLayoutChange(): boolean {
    const { slide } = this;
    const { productFamily } = this.editorStore;
    if (!slide || !productFamily || slide.layoutTags.length === 0 || this.isEndPaper) return false;
    const page = slide.workspace?.getWorkspacePageBySlideIndex(slide.index, productFamily.productType);
    return page?.allowLayoutChange ?? false;
  }

  get editableTexts(): readonly Text[] {
    const texts = this.slide?.texts ?? [];
    return texts.filter(({ page, isEditable }) => isEditable && (page === this.side || page === 'both'));
  }

  get pageName(): string {
    if (!this.editorStore.isProductType(ProductType.PHOTOBOOK)) throw new Error('Not Implemented');
    if (this.index === 0) return t('editor:photobookCoverPageBack.text');
    if (this.index === 1) return t('editor:photobookCoverPageFront.text');
    if (this.isEndPaper) return t('editor:photobookCoverPageInner.text');
    return t('editor:photobookSlidePageNumber.text', {
      pageNumber: this.index - firstBlockPage + 1,
      totalPages: this.numberOfPages,
    });
  }

  private get numberOfPages(): number {
    return this.editorStore.presentation?.numberOfPages ?? 0;
  }
}
