import { getPageNumberLabels, type PageNumberLabels } from '@/screens/editor/geometry/pageNumberLabel';
import { useStores } from '@/stores/useStores';

export function usePageNumberLabel(slideIndex: number, showCoverLabels = false): PageNumberLabels {
  const { productFamily, presentation } = useStores().editorStore;
  return getPageNumberLabels({
    slideIndex,
    isLast: slideIndex === (presentation?.slides.length ?? 0) - 1,
    pagesPerSlide: productFamily?.pagesPerSlide ?? 1,
    showCoverLabels,
    // Where the cover has no labels, books without end papers are numbered like the others.
    hasEndPapers:
      !showCoverLabels || presentation?.slides[slideIndex]?.workspace?.areFirstAndLastPageNotEditable === true,
  });
}
