import { useMemo, useState } from 'react';
import type { Slide } from '@/editor/presentation/Slide';
import type { ProductType } from '@/engine/constants/ProductType';

/** The first two and the last two cards may bear headings and buttons, and not all slides have one format. */
function getKind({ workspace }: Slide, index: number, count: number, productType: ProductType | undefined): string {
  const place = index < 2 ? index : Math.max(index - count, -3);
  const format = productType && workspace?.getWorkspacePageBySlideIndex(index, productType);
  return `${place} ${format?.aspectRatio}`;
}

interface CardSize {
  readonly width: number;
  readonly height: number;
}

interface CardHeightsOptions {
  slides: readonly Slide[];
  productType: ProductType | undefined;
  /** Of every card, in points. */
  width: number;
}

/**
 * Tells a list how high its cards will be, from those of their kind that were drawn before. Otherwise the list would end
 * at the last card drawn, and a quick finger would have to wait there again and again.
 */
export function useCardHeights({ slides, productType, width }: CardHeightsOptions) {
  const [known, setKnown] = useState<ReadonlyMap<string, CardSize>>(new Map());
  const kinds = useMemo(
    () => slides.map((slide, index) => getKind(slide, index, slides.length, productType)),
    [slides, productType],
  );
  const layouts = useMemo(() => {
    let offset = 0;
    // Most cards look like the one that was measured last.
    const usual = [...known.values()].at(-1)?.height ?? 0;
    return kinds.map((kind, index) => {
      const layout = { index, offset, length: known.get(kind)?.height ?? usual };
      offset += layout.length;
      return layout;
    });
  }, [kinds, known]);

  const onCardLayout = (index: number, size: CardSize) => {
    const kind = kinds[index];
    // A covered screen is measured as nothing.
    if (kind === undefined || !size.height) return;
    const last = known.get(kind);
    if (last?.height === size.height && last.width === size.width) return;
    setKnown((sizes) => new Map(sizes).set(kind, { width: size.width, height: size.height }));
  };
  return {
    onCardLayout,
    /** In whole points, as the list counts: the parts of points would add up. */
    getCardHeight: (index: number) => {
      const size = known.get(kinds[index] ?? '');
      // When the window changes, measurements of its old width still come in. A card has its own height until then.
      return size && Math.abs(size.width - width) < 1 ? size.height : undefined;
    },
    getItemLayout: known.size
      ? (_: unknown, index: number) => layouts[index] ?? { index, offset: 0, length: 0 }
      : undefined,
  };
}
