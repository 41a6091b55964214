import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { AdditionalFieldData } from './AdditionalFieldData';

/** One value of an attribute. */
export class BaseValue extends AFDataObject {
  static className = 'BaseValue';
  static recordClasses = { additionalFields: AdditionalFieldData };

  /** For the starting month, a date text: the calendar's first month. */
  id = '';
  displayName = '';
  additionalFields = new BindArray<AdditionalFieldData>();

  getId(): string {
    return this.id;
  }

  getAdditionalFieldById(id: string): AdditionalFieldData | undefined {
    return this.additionalFields.getByKey(id);
  }

  isEnabled(): boolean {
    return true;
  }
}
