/*
 * Turns one page index, counted over the whole book, into what the editor asks about that page:
 * its slide, side, name, texts and whether its layout may change. The answers are computed from
 * `index` and the host's presentation, so changing either is enough to renew them. The slide comes
 * first: it is found by dividing the index, and its workspace then decides whether the book has
 * end papers.
 */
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

/**
 * A missing family and a 0 both give 1, so the division in `slideIndex` has no zero to meet.
 */
export const getPagesPerSlide = ({ productFamily }: Pick<FocusedSurfaceHost, 'productFamily'>): number =>
  productFamily?.pagesPerSlide || 1;

/** After both sides of the cover. */
const firstInnerPage = 2;

/** The page that the customer looks at, counted over the whole book with its cover. */
export class FocusedSurface {
  constructor(
    private readonly editorStore: FocusedSurfaceHost,
    public index: number,
  ) {
    makeAutoObservable<this, 'editorStore'>(this, { editorStore: false });
  }

  get slideIndex(): number {
    // With two pages per slide, pages 4 and 5 both give slide 2.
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
    const slideCount = this.editorStore.presentation?.slides.length ?? 0;
    // Five slides of two pages end at index 9. Without slides the right side is -1, so page 0 is
    // no end.
    return this.index === slideCount * getPagesPerSlide(this.editorStore) - 1;
  }

  get isEndPaper(): boolean {
    if (!this.hasEndPapers) return false;
    // With six numbered pages the end papers are at 2 and 9, around indexes 3 to 8.
    return this.index === firstInnerPage || this.index === firstInnerPage + this.numberOfPages + 1;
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
    // The back end paper needs no place here, as it follows the numbered pages. With end papers
    // index 3 is page 1 (3 - 3 + 1), without them index 2 is.
    const pagesBefore = firstInnerPage + (this.hasEndPapers ? 1 : 0);
    return t('editor:photobookSlidePageNumber.text', {
      pageNumber: this.index - pagesBefore + 1,
      totalPages: this.numberOfPages,
    });
  }

  private get hasEndPapers(): boolean {
    // Asked of the current slide, so an index beyond the book has no end papers.
    return this.slide?.workspace?.areFirstAndLastPageNotEditable ?? false;
  }

  private get numberOfPages(): number {
    return this.editorStore.presentation?.numberOfPages ?? 0;
  }
}
