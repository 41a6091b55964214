import type { AdditionalFieldData } from '@/engine/model/product/AdditionalFieldData';

/** A named setting of an attribute or of one of its values. */
export class AttributeAdditionalField {
  readonly id: string;
  readonly value: string;

  constructor({ id, value }: AdditionalFieldData) {
    this.id = id;
    this.value = value;
  }
}
