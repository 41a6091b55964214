/*
 * Decides whether a slide may be added or deleted without leaving the limits of the product. Both
 * checks work out the count as it would be afterwards and compare it with the limit. They change
 * no slides: the caller acts on the answer, while a refusal has already shown its warning.
 */
import type { PhotosLimit } from '@/common/PhotosLimit';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { Project } from '@/editor/project/Project';
import { PresentationUtil } from '@/editor/util/PresentationUtil';
import { ProductType } from '@/engine/constants/ProductType';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { Slide } from './Slide';

/**
 * Lists just what the checks read, so that they don't depend on the whole presentation.
 */
interface CountedPresentation {
  readonly slides: readonly Slide[];
  readonly numberOfUsedPhotos: number;
  readonly numberOfPages: number;
  readonly editorStore: {
    readonly productFamily: ProductFamily | null;
    readonly project: Project | null;
    readonly photosLimits: PhotosLimit;
    isProductType(type: ProductType): boolean;
  };
}

/** Prints are counted by photos, all other products by pages. Tells the customer of a refusal. */
export function canAddSlide(presentation: CountedPresentation, slide: Slide): boolean {
  const { editorStore, numberOfUsedPhotos, numberOfPages } = presentation;
  if (editorStore.isProductType(ProductType.PRINTS)) {
    // The slide counts once here, whereas a deletion takes away all its copies.
    const photos = numberOfUsedPhotos + slide.customerPhotoCount;
    return photos <= editorStore.photosLimits.max || refuse(t('editor:reachedMaximumUsedPhotosCountError.text'));
  }
  // Project and product family must be loaded for products other than prints, or this throws.
  const pagesTo = editorStore.project!.globalParameters.pagesSettings?.pagesTo;
  const pages = numberOfPages + editorStore.productFamily!.pagesPerSlide;
  // A maximum that is missing or 0 means no limit. With 40, a spread of 2 pages fits after 38
  // pages but not after 40.
  return !pagesTo || pages <= pagesTo || refuse(t('editor:reachedMaximumPagesCountError.text'));
}

export function canDeleteSlide(presentation: CountedPresentation, slide: Slide): boolean {
  const { editorStore, numberOfUsedPhotos, numberOfPages, slides } = presentation;
  if (editorStore.isProductType(ProductType.PRINTS)) {
    // With 5 photos in use, deleting a slide of one photo and a quantity of 2 leaves 3.
    const photos = numberOfUsedPhotos - slide.quantity * slide.customerPhotoCount;
    return photos >= editorStore.photosLimits.min || refuse(t('editor:reachedMinimumUsedPhotosCountError.text'));
  }
  const { globalParameters } = editorStore.project!;
  const family = editorStore.productFamily!;
  const pagesFrom = globalParameters.pagesSettings?.pagesFrom;
  const isLongEnough = !pagesFrom || numberOfPages - family.pagesPerSlide >= pagesFrom;
  // A cover alone is no book, even where the product has no minimum.
  const hasPagesLeft =
    PresentationUtil.getNumberOfPagesFromSlidesNumber(slides.length - 1, family, globalParameters) > 0;
  return (isLongEnough && hasPagesLeft) || refuse(t('editor:reachedMinimumPagesCountError.text'));
}

/**
 * Returns false so that it can follow `||`: the toast then appears only if the condition before it
 * fails.
 */
function refuse(text1: string): false {
  toast.show({ type: 'warning', text1 });
  return false;
}
