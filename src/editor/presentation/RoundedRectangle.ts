/*
 * Adds a type tag to Shape, which reads and writes the look.
 */
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';
import { Shape } from './Shape';

export class RoundedRectangle extends Shape<RoundedRectangleData> {
  readonly type = SlideComponentType.ROUNDED_RECT;
}
