import { useMemo, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import type { ProductType } from '@/engine/constants/ProductType';

/** The first two and the last two cards may bear headings and buttons, and not all slides have one format. */
function getKind({ workspace }: Slide, index: number, count: number, productType: ProductType | undefined): string {
  const place = index < 2 ? index : Math.max(index - count, -3);
  const format = productType && workspace?.getWorkspacePageBySlideIndex(index, productType);
  return `${place} ${format?.aspectRatio}`;
}

/**
 * Tells a list how high its cards will be, from those of their kind that were drawn before. Otherwise the list would end
 * at the last card drawn, and a quick finger would have to wait there again and again.
 */
export function useCardHeights(slides: readonly Slide[], productType: ProductType | undefined) {
  const { width } = useWindowDimensions();
  const [known, setKnown] = useState<ReadonlyMap<string, number>>(new Map());
  const kinds = useMemo(
    () => slides.map((slide, index) => `${width} ${getKind(slide, index, slides.length, productType)}`),
    [slides, productType, width],
  );
  const layouts = useMemo(() => {
    let offset = 0;
    // Most cards look like the one that was measured last.
    const usual = [...known.values()].at(-1) ?? 0;
    return kinds.map((kind, index) => {
      const layout = { index, offset, length: known.get(kind) ?? usual };
      offset += layout.length;
      return layout;
    });
  }, [kinds, known]);

  const onCardLayout = (index: number, height: number) => {
    const kind = kinds[index];
    // A covered screen is measured as nothing.
    if (kind === undefined || !height || known.get(kind) === height) return;
    setKnown((last) => new Map(last).set(kind, height));
  };
  return {
    onCardLayout,
    /** In whole points, as the list counts: the parts of points would add up. */
    getCardHeight: (index: number) => known.get(kinds[index] ?? ''),
    getItemLayout: known.size
      ? (_: unknown, index: number) => layouts[index] ?? { index, offset: 0, length: 0 }
      : undefined,
  };
}
