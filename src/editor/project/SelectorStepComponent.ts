/*
 * Reads the settings of a tile selector from server data and fills the gaps. Empty text falls back
 * like missing text for the name, attribute and placement, while the size becomes medium only when
 * it is null or undefined.
 */
import { StepPlacementHook } from '@/editor/kinds/StepPlacementHook';
import { CommonSize } from '@/engine/constants/CommonSize';
import type { TiledAttributeStepComponentData } from '@/engine/model/product/TiledAttributeStepComponentData';

/** A list of tiles from which the value of an attribute is chosen. */
export class SelectorStepComponent {
  readonly id: string;
  readonly name: string;
  readonly attributeId: string;
  readonly placementHook: string;
  readonly viewClassName: string;
  readonly size: CommonSize;

  constructor(component: TiledAttributeStepComponentData) {
    this.id = component.id;
    this.name = component.name || '';
    this.attributeId = component.attributeId || '';
    this.placementHook = component.placementHook || StepPlacementHook.DEFAULT;
    this.viewClassName = component.viewClassName;
    this.size = component.size ?? CommonSize.MEDIUM;
  }
}
