import { type IObservableValue, observable, runInAction } from 'mobx';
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

/** An add-on that can be ordered with a project. Every answer brings new ones, so whoever keeps one goes by its key. */
export class OrderAddonCheckboxOption {
  readonly id: OrderAddonCheckboxOptionJson['id'];
  readonly checkedValue: unknown;
  readonly uncheckedValue: unknown;
  readonly symbol: string;
  readonly name: string;
  readonly description: string;
  readonly image: ImageSource | null;
  readonly price: Price;
  readonly oldPrice: Price | null;
  /** Made when somebody looks at it, since a cart can have thousands of options. */
  private observableChecked: IObservableValue<boolean> | undefined;

  constructor(private readonly json: OrderAddonCheckboxOptionJson) {
    this.id = json.id;
    this.checkedValue = json.checkedValue;
    this.uncheckedValue = json.uncheckedValue;
    this.symbol = json.symbol;
    this.name = json.name;
    this.description = json.description;
    this.image = readImage(json.image);
    this.price = new Price(json.price);
    this.oldPrice = json.oldPrice ? new Price(json.oldPrice) : null;
  }

  /** Tells it from the order's other add-ons: groups may use the same ids, or one symbol for all of their options. */
  get key(): string {
    return JSON.stringify([this.symbol, this.id]);
  }

  get checked(): boolean {
    return this.getObservableChecked().get();
  }

  toggleSelection(): void {
    runInAction(() => this.getObservableChecked().set(!this.checked));
  }

  private getObservableChecked(): IObservableValue<boolean> {
    this.observableChecked ??= observable.box(this.json.checked);
    return this.observableChecked;
  }

  toServerJSON(): Required<OrderAddonCheckboxOptionJson> {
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
