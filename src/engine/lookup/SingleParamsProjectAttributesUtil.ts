import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { AttributesUtil, type AttributeValues } from './AttributesUtil';

/** The selection of products that have one attribute combination, held on the family. */
export class SingleParamsProjectAttributesUtil {
  static getSelectedAttributes(family: ProductFamily): AttributeValues {
    return AttributesUtil.attributesToSelectedAttributeValues(family.attributes);
  }

  /** The selection, and for an attribute without one the project's value that the family offers no more. */
  static getSelectedOrWithdrawnAttributes(family: ProductFamily, project: ProjectData): AttributeValues {
    const stored = project.params.get(0)?.attributeValues ?? {};
    const values = family.attributes.map((attribute) => {
      const { id, selectedValueId } = attribute;
      const isWithdrawn = Object.hasOwn(stored, id) && attribute.getIndexOfValue(stored[id]!) === -1;
      return [id, selectedValueId || (isWithdrawn ? stored[id]! : '')] as const;
    });
    return Object.fromEntries(values.filter(([, value]) => value));
  }
}
