import { GeometryUtil } from '@/engine/base/GeometryUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { LayoutArea } from './LayoutArea';

/** Words hide nothing, and barcodes and logos are always on top. */
const HARMLESS_TYPES: ReadonlySet<SlideCompType> = new Set([
  SlideCompType.VARNEL_LABEL,
  SlideCompType.BARCODE,
  SlideCompType.LOGO,
]);

/**
 * The locked cards and pictures of a slide. No layout moves them, but they must not hide what it adds. Only what decorates
 * the page's photos and texts stays on top of them. Build it before the layout is applied.
 */
export class LockedCards {
  private readonly oldPlaces: readonly CompData[];
  /** All but the decoration. */
  private readonly cards: readonly CompData[];

  constructor(
    private readonly slide: SlideData,
    private readonly area: LayoutArea,
  ) {
    this.oldPlaces = this.getPlaces();
    this.cards = slide.components.filter((card) => {
      if (!ComponentDataUtil.isComponentStateLocked(card) || HARMLESS_TYPES.has(card.type)) return false;
      // Decoration lies on photos or texts, and none of these on it.
      const { below, above } = this.getTouching(card);
      // What covers all of a photo is a frame that lets it be seen, also with words on it.
      const isFrame = below.some((place) => this.getHiddenShare(place, card) > 0.9);
      return below.length === 0 || (above.length > 0 && !isFrame);
    });
  }

  /** Those that cover something new, or half of what was there, go under all that they cover, and keep their own order. */
  lower(): void {
    const { components } = this.slide;
    const lowered: CompData[] = [];
    for (const card of [...this.cards].reverse()) {
      const { below } = this.getTouching(card);
      const isHiding = (place: CompData) => !this.oldPlaces.includes(place) || this.getHiddenShare(place, card) > 0.5;
      if (below.length > 0 && !below.some(isHiding)) continue;
      const lyingOnIt = lowered.filter((other) => ComponentDataUtil.areOverlapping(card, other, this.area.page));
      const lowest = Math.min(...[...below, ...lyingOnIt].map((component) => components.indexOf(component)));
      if (lowest > components.indexOf(card)) continue;
      if (this.isDecoratingOtherPage(card, lowest)) {
        // It stays, and what it covers comes up on it.
        for (const place of below.reverse()) components.move(place, components.indexOf(card));
        continue;
      }
      components.move(card, lowest);
      lowered.push(card);
    }
  }

  /** Whether it lies on photos or texts of the other page that it would go under, as a ribbon over both pages can. */
  private isDecoratingOtherPage(card: CompData, newIndex: number): boolean {
    const components = this.slide.components.toArray();
    const own = this.area.getComponents();
    return components
      .slice(newIndex, components.indexOf(card))
      .filter((other) => !own.includes(other) && !ComponentDataUtil.isComponentStateLocked(other))
      .some((other) => ComponentDataUtil.areOverlapping(card, other, this.area.page));
  }

  /** The page's photos and texts, from the lowest to the topmost. */
  private getPlaces(): CompData[] {
    return this.area
      .getComponents()
      .filter(({ type }) => type === SlideCompType.CONTENT_IMAGE || type === SlideCompType.VARNEL_LABEL);
  }

  private getTouching(card: CompData): { below: CompData[]; above: CompData[] } {
    const { components } = this.slide;
    const isAbove = (place: CompData) => components.indexOf(place) > components.indexOf(card);
    const touching = this.getPlaces().filter((place) => ComponentDataUtil.areOverlapping(card, place, this.area.page));
    return { below: touching.filter((place) => !isAbove(place)), above: touching.filter(isAbove) };
  }

  private getHiddenShare(place: CompData, card: CompData): number {
    const { page } = this.area;
    const cardBox = ComponentDataUtil.getBoxOnPageMM(card, page);
    return GeometryUtil.getRectsIntersectionSolution(cardBox, ComponentDataUtil.getBoxOnPageMM(place, page));
  }
}
