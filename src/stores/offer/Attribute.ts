/*
 * Builds the titled lists of a product card from their JSON: an `Attribute` turns each row it gets
 * into an `AttributeRow`. Two fields can change after that, and MobX observers follow both: the
 * text in a row's `sub`, and the list `rows` as a whole. The remaining fields are set once, in the
 * constructors.
 */
import { makeObservable, observable, observableRef } from 'mobx';
import type { ImageJson } from '@/common/offer/ImageSource';
import type { AttributeDetails, AttributeRowJson, AttributeJson } from './responseSchemas';

export const AttributeType = {
  EXPRESS_DELIVERY: 'delivery_express',
  STANDARD_DELIVERY: 'delivery_standard',
  OTHER: 'other',
} as const;
export type AttributeType = (typeof AttributeType)[keyof typeof AttributeType];

export class AttributeRow {
  readonly details: AttributeDetails;
  /** HTML. */
  readonly label: string;
  readonly themeColor: string;
  readonly icon: ImageJson;
  readonly promoCode: string;
  /** HTML. Delivery dates are written into it. */
  sub: string;
  /** An `AttributeType`. */
  readonly type: string;

  constructor({ details, label, themeColor, icon, promoCode, sub, type }: AttributeRowJson) {
    this.details = details;
    this.label = label;
    this.themeColor = themeColor;
    this.icon = icon;
    this.promoCode = promoCode;
    this.sub = sub;
    this.type = type;
    makeObservable(this, { sub: observable });
  }
}

/** A titled list of the product card. */
export class Attribute {
  readonly name: string;
  rows: readonly AttributeRow[];

  constructor({ name, rows }: AttributeJson) {
    this.name = name;
    this.rows = rows.map((row) => new AttributeRow(row));
    // Tracks only the replacement of the list, not changes inside the array; each row tracks its
    // own `sub`.
    makeObservable(this, { rows: observableRef });
  }
}
