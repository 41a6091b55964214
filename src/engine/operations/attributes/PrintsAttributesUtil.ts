/*
 * Finds the first attribute, in the family's own order, that alters the workspace, or undefined
 * when none does.
 */
import type { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';

export class PrintsAttributesUtil {
  /** The one that decides the prints' format. */
  static getFirstAttributeWithWorkspaceAlter(family: ProductFamily): BaseAttribute | undefined {
    return family.attributes.find(({ alters }) => alters.workspace);
  }
}
