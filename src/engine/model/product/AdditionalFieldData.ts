import { AFDataObject } from '@/engine/base/AFDataObject';
import { AdditionalFieldType } from '@/engine/constants/AdditionalFieldType';

/** A named setting attached to a product, an attribute or a value; a flag is on when its value reads "true". */
export class AdditionalFieldData extends AFDataObject {
  static className = 'AdditionalFieldData';

  id = '';
  value = '';
  type: AdditionalFieldType = AdditionalFieldType.SIMPLE_TEXT;

  getId(): string {
    return this.id;
  }

  getValue(): string {
    return this.value;
  }

  getType(): string {
    return String(this.type);
  }
}
