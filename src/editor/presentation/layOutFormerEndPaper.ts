import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { RectUtil } from '@/engine/base/RectUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';
import type { CompData } from '@/engine/model/document/CompData';
import { randomUUID } from '@/platform/randomUUID';
import type { Slide } from './Slide';

const layoutTypes: readonly SlideCompType[] = [SlideCompType.CONTENT_IMAGE, SlideCompType.VARNEL_LABEL];

/**
 * An end paper becomes a page when a spread comes to lie beyond it. Unless photos reach into it already, it gets the
 * slots and texts of the page that it faces, without what the customer put there, and its background: mirrored, so that
 * what runs over the outer edge does so on both.
 */
export function layOutFormerEndPaper(slide: Slide, side: PageSide): void {
  const paper = slide.workspace?.pages[0]?.contentRectMM;
  if (!paper) return;
  const isLeft = side === 'left';
  /** From the left edge, in fractions of the spread. */
  const getCentre = (frame: ComponentFrame) =>
    RectUtil.centerPoint(VarnelComponentGeometryUtil.getUprightBox(frame, paper)).x;
  const liesOnFacingPage = (frame: ComponentFrame) => (isLeft ? getCentre(frame) > 0.5 : getCentre(frame) < 0.5);
  /** Puts it as far from the other edge. */
  const mirror = <Component extends CompData>(component: Component): Component => {
    component.x += 1 - 2 * getCentre(component);
    return component;
  };
  if (!slide.imageSlots.every(liesOnFacingPage)) return;
  slide.setSelectedLayoutTagId(slide.getSelectedLayoutTagId(isLeft ? 'right' : 'left'), side);

  const document = slide.toServerJSON();
  const { components, background } = slide.clone().toServerJSON();
  const layout = components.filter((component) => layoutTypes.includes(component.type) && liesOnFacingPage(component));
  // Photos are put into the slots in this order.
  document.components.splice(isLeft ? 0 : document.components.length, 0, ...layout.map(mirror));
  if (!background.applyPrimaryBackgroundToFullPage) {
    const image = mirror(isLeft ? background.secondary : background.primary);
    image.id = randomUUID();
    document.background[isLeft ? 'primary' : 'secondary'] = image;
  }
  slide.updateFromJSON(document);
}
