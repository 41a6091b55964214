import { action, makeObservable, observable } from 'mobx';
import { type ImageJson, type ImageSource, readImage } from '@/common/offer/ImageSource';
import { Price, type PriceJson } from '@/common/offer/Price';

export interface OrderAddonCheckboxOptionJson {
  readonly id: number | string;
  readonly checked: boolean;
  /** What the shop is sent when the option is switched on, and when it is switched off. */
  readonly checkedValue: unknown;
  readonly uncheckedValue: unknown;
  /** Names the option in requests. */
  readonly symbol: string;
  readonly name: string;
  readonly description: string;
  readonly image?: ImageJson | null;
  readonly price: PriceJson;
  /** Before a reduction. */
  readonly oldPrice?: PriceJson | null;
}

/** An add-on that can be ordered with a project. Every answer brings new ones, so whoever keeps one goes by its id. */
export class OrderAddonCheckboxOption {
  readonly id: OrderAddonCheckboxOptionJson['id'];
  checked: boolean;
  readonly checkedValue: unknown;
  readonly uncheckedValue: unknown;
  readonly symbol: string;
  readonly name: string;
  readonly description: string;
  readonly image: ImageSource | null;
  readonly price: Price;
  readonly oldPrice: Price | null;

  constructor(json: OrderAddonCheckboxOptionJson) {
    this.id = json.id;
    this.checked = json.checked;
    this.checkedValue = json.checkedValue;
    this.uncheckedValue = json.uncheckedValue;
    this.symbol = json.symbol;
    this.name = json.name;
    this.description = json.description;
    this.image = readImage(json.image);
    this.price = new Price(json.price);
    this.oldPrice = json.oldPrice ? new Price(json.oldPrice) : null;
    // A cart has thousands of these, and nothing else in them changes.
    makeObservable(this, { checked: observable, toggleSelection: action });
  }

  toggleSelection(): void {
    this.checked = !this.checked;
  }

  toServerJSON(): OrderAddonCheckboxOptionJson {
    return {
      id: this.id,
      checked: this.checked,
      checkedValue: this.checkedValue,
      description: this.description,
      image: this.image?.toServerJSON() ?? null,
      name: this.name,
      symbol: this.symbol,
      oldPrice: this.oldPrice?.toServerJSON() ?? null,
      uncheckedValue: this.uncheckedValue,
      price: this.price.toServerJSON(),
    };
  }
}
