/*
 * Holds an attribute's values and settings as models, and its selection as observable state. The
 * selection starts as the one in the document and is written back to it only by `toServerJSON`, so
 * until then the document keeps the earlier value.
 */
import { makeObservable, observableRef } from 'mobx';
import type { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { AttributeAdditionalField } from './AttributeAdditionalField';
import { AttributeValue } from './AttributeValue';

/** A configurable attribute of the open product family with its selection. */
export class Attribute {
  readonly id: string;
  readonly defaultValueId: string;
  selectedValueId: string;
  /** What was selected when the family was read. */
  readonly initialValueId: string;
  readonly values: readonly AttributeValue[];
  readonly additionalFields: readonly AttributeAdditionalField[];

  constructor(private readonly originalJson: BaseAttribute) {
    this.id = originalJson.id;
    this.defaultValueId = originalJson.defaultValueId;
    this.selectedValueId = originalJson.selectedValueId;
    this.initialValueId = originalJson.selectedValueId;
    this.values = originalJson.values.map((value) => new AttributeValue(value));
    this.additionalFields = originalJson.additionalFields.map((field) => new AttributeAdditionalField(field));
    // The selection is the one field that changes, so nothing else needs to be observed.
    makeObservable(this, { selectedValueId: observableRef });
  }

  getAdditionalFieldById(id: string): AttributeAdditionalField | undefined {
    // Undefined where the attribute has no such setting.
    return this.additionalFields.find((field) => field.id === id);
  }

  toServerJSON(): BaseAttribute {
    // Writes to the record that the constructor was given and returns that same object, not a
    // copy.
    this.originalJson.selectedValueId = this.selectedValueId;
    return this.originalJson;
  }
}
