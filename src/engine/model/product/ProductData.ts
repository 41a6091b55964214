import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { AdditionalFieldData } from './AdditionalFieldData';

/** One buyable configuration of a product family. */
export class ProductData extends AFDataObject {
  static className = 'ProductData';
  static recordClasses = { additionalFields: AdditionalFieldData };

  id = '';
  displayName = '';
  productFamilyId = '';
  /** Attribute id to value id: the values this product fixes. Null, like an empty text, fixes none. */
  attributeValues: Record<string, string | null> = {};
  additionalFields = new BindArray<AdditionalFieldData>();

  /** The field's value text, not the field: flags compare it with "true". */
  getAdditionalFieldById(id: string): string | undefined {
    return this.additionalFields.getByKey(id)?.value;
  }
}
