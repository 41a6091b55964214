import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { AdditionalFieldData } from './AdditionalFieldData';
import { AltersData } from './AltersData';
import { BaseValue } from './BaseValue';

/** A configurable attribute of a product family, such as a print's border or a calendar's first month. */
export class BaseAttribute extends AFDataObject {
  static className = 'BaseAttribute';
  static recordClasses = { values: BaseValue, additionalFields: AdditionalFieldData, alters: AltersData };

  id = '';
  defaultValueId = '';
  values = new BindArray<BaseValue>();
  additionalFields = new BindArray<AdditionalFieldData>();
  alters = new AltersData();
  /** Empty while nothing is selected. Never written: the project's parameter sets keep the chosen values. */
  selectedValueId = '';

  constructor() {
    super();
    this.markAsNonSerializable('selectedValueId');
  }

  getSelectedValueIndex(): number {
    return this.getIndexOfValue(this.selectedValueId);
  }

  getSelectedValue(): BaseValue | undefined {
    return this.values.get(this.getSelectedValueIndex());
  }

  getDefaultValue(): BaseValue | undefined {
    return this.values.getByKey(this.defaultValueId);
  }

  getSelectedOrDefaultValue(): BaseValue | undefined {
    return this.getSelectedValue() ?? this.getDefaultValue();
  }

  getIndexOfValue(id: string): number {
    return this.values.findIndexWhere({ id });
  }

  /** Selects one of the attribute's values; the empty id clears the selection. */
  setSelectedValue(id: string): void {
    if (id !== '' && this.getIndexOfValue(id) === -1) {
      throw new Error(`BaseValue with id:${id} is missing in ${this.id} attribute`);
    }
    this.selectedValueId = id;
  }

  getAdditionalFieldById(id: string): AdditionalFieldData | undefined {
    return this.additionalFields.getByKey(id);
  }

  getEnabledValues(): BaseValue[] {
    return this.values.filter((value) => value.isEnabled());
  }
}
