/*
 * Adds to Shape just the type that marks a component as an ellipse.
 */
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { EllipseData } from '@/engine/model/document/EllipseData';
import { Shape } from './Shape';

export class Ellipse extends Shape<EllipseData> {
  readonly type = SlideComponentType.ELLIPSE;
}
