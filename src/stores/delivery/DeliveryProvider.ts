/*
 * Models one way of delivery: it reads the server's JSON, words the time and place of arrival, and
 * gives the JSON back. What came from the server is readonly; the selection is the one thing that
 * changes, and MobX watches it. The description also depends on the active region, which is read
 * from the store at the time of use and not copied, and which decides how the dates are formatted.
 */
import { action, computed, makeObservable, observable } from 'mobx';
import { type ImageJson, type ImageSource, readImage } from '@/common/offer/ImageSource';
import { Price, type PriceJson } from '@/common/offer/Price';
import type { Region } from '@/common/Region';
import { t } from '@/i18n/t';
import { DeliveryProviderUtil } from '@/services/config/DeliveryProviderUtil';

export interface DeliveryProviderJson {
  readonly id: number;
  /**
   * Carried through unread, so that the server gets back what it sent.
   */
  readonly type?: unknown;
  readonly shipperServiceId: number | string;
  readonly name: string;
  readonly icon?: ImageJson | null;
  readonly image?: ImageJson | null;
  readonly isPickupPoint: boolean;
  readonly isAlternativePointRequired: boolean;
  readonly isReceptionPoint: boolean;
  readonly price?: PriceJson | null;
  readonly deliveryTime?: string | null;
  readonly isExpressDelivery?: boolean | null;
  readonly expressDeliveryDate?: string | null;
  readonly deliveryDateRangeFrom?: string | null;
  readonly deliveryDateRangeTo?: string | null;
  readonly labelColor?: string | null;
  readonly labelName?: string | null;
}

/**
 * Asks for no more than the region, so a plain object will do in place of the whole store.
 */
export interface ActiveRegion {
  readonly activeRegion: Region;
}

/** A courier or a network of pickup points. Give logs and analytics only its server form: it holds a store. */
export class DeliveryProvider {
  readonly id: number;
  readonly type: unknown;
  readonly shipperServiceId: number | string;
  readonly name: string;
  readonly icon: ImageSource | null;
  /** The logo. */
  readonly image: ImageSource | null;
  readonly isPickupPoint: boolean;
  readonly isAlternativePointRequired: boolean;
  readonly isReceptionPoint: boolean;
  readonly price: Price | null;
  /** In the shop's own words, for want of dates. */
  readonly deliveryTime: DeliveryProviderJson['deliveryTime'];
  readonly isExpressDelivery: boolean;
  readonly expressDeliveryDate: DeliveryProviderJson['expressDeliveryDate'];
  readonly deliveryDateRangeFrom: DeliveryProviderJson['deliveryDateRangeFrom'];
  readonly deliveryDateRangeTo: DeliveryProviderJson['deliveryDateRangeTo'];
  /** Of the badge, which is there only with a name. */
  readonly labelColor: DeliveryProviderJson['labelColor'];
  readonly labelName: DeliveryProviderJson['labelName'];
  /** On the screen of all providers. */
  isSelected = false;

  constructor(
    json: DeliveryProviderJson,
    readonly regionStore: ActiveRegion,
  ) {
    this.id = json.id;
    this.type = json.type;
    this.shipperServiceId = json.shipperServiceId;
    this.name = json.name;
    this.icon = readImage(json.icon);
    this.image = readImage(json.image);
    this.isPickupPoint = json.isPickupPoint;
    this.isAlternativePointRequired = json.isAlternativePointRequired;
    this.isReceptionPoint = json.isReceptionPoint;
    // With a price that can not be read the provider is not made at all, and DeliveryStore leaves
    // it out of its list while the others stay.
    this.price = json.price ? new Price(json.price) : null;
    this.deliveryTime = json.deliveryTime;
    // Missing and null both become false, so toServerJSON sends false where the server sent
    // nothing.
    this.isExpressDelivery = json.isExpressDelivery ?? false;
    this.expressDeliveryDate = json.expressDeliveryDate;
    this.deliveryDateRangeFrom = json.deliveryDateRangeFrom;
    this.deliveryDateRangeTo = json.deliveryDateRangeTo;
    this.labelColor = json.labelColor;
    this.labelName = json.labelName;
    // Just these members are observed. The other fields do not change after construction, so the
    // computed description needs no watch on them.
    makeObservable(this, { isSelected: observable, setIsSelected: action, deliveryDescription: computed });
  }

  /**
   * Touches this provider alone. That no more than one is selected is the work of
   * DeliveryStore.selectProvider, which sets the flag on the whole list.
   */
  setIsSelected(isSelected: boolean): void {
    this.isSelected = isSelected;
  }

  /** When and where the parcel comes, in one line. */
  get deliveryDescription(): string {
    // A day that is missing or can not be read gives an empty array, which flatMap drops, so the
    // result holds only texts that can be shown.
    const describe = (...days: readonly (string | null | undefined)[]) =>
      days.flatMap((day) => DeliveryProviderUtil.formatDeliveryDate(day, this.regionStore.activeRegion) ?? []);
    const express = describe(this.expressDeliveryDate);
    // A readable express date replaces the range: express on 14 January with a range of 15 to 17
    // January gives one day. With 'soon' as the express date the list is empty and the range is
    // used.
    const texts = express.length ? express : describe(this.deliveryDateRangeFrom, this.deliveryDateRangeTo);
    // Returns before the kind is added, since the server's words stand alone; without those, too,
    // the line is empty.
    if (!texts.length) return this.deliveryTime ?? '';
    const kind = this.isPickupPoint
      ? t('deliveryProviders:providerDescriptionPickupPoint.text')
      : t('deliveryProviders:providerDescriptionHomeDelivery.text');
    // Two days give 'Wed 15 Jan. - Fri 17 Jan. Home delivery'. If just one end of the range is
    // known, it stands without a dash.
    return `${texts.join(' - ')} ${kind}`;
  }

  /**
   * Lists the fields by hand to keep isSelected and the region store out. A new field of the JSON
   * has to be added here as well as in the constructor, or it is lost on the way back.
   */
  toServerJSON(): DeliveryProviderJson {
    return {
      id: this.id,
      type: this.type,
      shipperServiceId: this.shipperServiceId,
      name: this.name,
      icon: this.icon?.toServerJSON() ?? null,
      image: this.image?.toServerJSON() ?? null,
      isPickupPoint: this.isPickupPoint,
      isAlternativePointRequired: this.isAlternativePointRequired,
      isReceptionPoint: this.isReceptionPoint,
      price: this.price?.toServerJSON() ?? null,
      deliveryTime: this.deliveryTime,
      isExpressDelivery: this.isExpressDelivery,
      deliveryDateRangeFrom: this.deliveryDateRangeFrom,
      deliveryDateRangeTo: this.deliveryDateRangeTo,
      expressDeliveryDate: this.expressDeliveryDate,
      labelColor: this.labelColor,
      labelName: this.labelName,
    };
  }
}
