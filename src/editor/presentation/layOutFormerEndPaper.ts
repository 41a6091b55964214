import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { SlideComponentUtil } from '@/editor/util/SlideComponentUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { CompData } from '@/engine/model/document/CompData';
import { randomUUID } from '@/platform/randomUUID';
import type { Slide } from './Slide';

const layoutTypes: readonly SlideCompType[] = [SlideCompType.CONTENT_IMAGE, SlideCompType.VARNEL_LABEL];

/**
 * An end paper becomes a page when a spread comes to lie beyond it. Unless photos reach into it already, it gets empty
 * slots and texts like those of the page that it faces, and its background: mirrored, so that what runs over the outer
 * edge does so on both.
 */
export function layOutFormerEndPaper(slide: Slide, side: PageSide): void {
  const isLeft = side === 'left';
  const liesOnFacingPage = (frame: ComponentFrame) => (isLeft ? getCentre(frame) > 0.5 : getCentre(frame) < 0.5);
  if (!slide.imageSlots.every(liesOnFacingPage)) return;
  slide.setSelectedLayoutTagId(slide.getSelectedLayoutTagId(isLeft ? 'right' : 'left'), side);

  const document = slide.toServerJSON();
  const { components, background } = slide.clone().toServerJSON();
  const layout = components.filter((component) => layoutTypes.includes(component.type) && liesOnFacingPage(component));
  document.components.push(...layout.map(mirror));
  if (!background.applyPrimaryBackgroundToFullPage) {
    const image = mirror(isLeft ? background.secondary : background.primary);
    image.id = randomUUID();
    document.background[isLeft ? 'primary' : 'secondary'] = image;
  }
  slide.updateFromJSON(document);
}

/** From the left edge, in fractions of the spread. */
const getCentre = (frame: ComponentFrame): number => (frame.x + getFarCorner(frame)) / 2;

/** Puts it as far from the other edge. */
function mirror<Component extends CompData>(component: Component): Component {
  component.x = 1 - getFarCorner(component);
  return component;
}

const getFarCorner = ({ x, y, width, height, rotation }: ComponentFrame): number =>
  SlideComponentUtil.calculateRotatedRectangleVertices({ x, y }, width, height, rotation).bottomRight.x;
