import type { BaseValue } from '@/engine/model/product/BaseValue';
import { AttributeAdditionalField } from './AttributeAdditionalField';

/** One value that an attribute offers. */
export class AttributeValue {
  /** For a calendar's first month, a date text. */
  readonly id: string;
  readonly displayName: string;
  private readonly additionalFields: readonly AttributeAdditionalField[];

  constructor(value: BaseValue) {
    this.id = value.id;
    this.displayName = value.displayName;
    this.additionalFields = value.additionalFields.map((field) => new AttributeAdditionalField(field));
  }

  /** Address of the value's picture. */
  get thumbnail(): string | undefined {
    return this.getAdditionalFieldById('mobileThumb')?.value;
  }

  getAdditionalFieldById(id: string): AttributeAdditionalField | undefined {
    return this.additionalFields.find((field) => field.id === id);
  }
}
