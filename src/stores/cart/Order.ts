import {
  action,
  compareStructural,
  computed,
  computedStruct,
  makeObservable,
  observable,
  observableRef,
  observableStruct,
} from 'mobx';
import { EditorProductGroupUtil } from '@/common/EditorProductGroupUtil';
import { createTurns } from '@/common/createTurns';
import { LoadingState } from '@/common/LoadingState';
import { Price, type PriceJson, readPrice } from '@/common/offer/Price';
import type { OfferProductGroup } from '@/common/OfferProductGroup';
import { readEach } from '@/common/readEach';
import { DescriptionComponents, type DescriptionComponentsJson } from './DescriptionComponents';
import { getOrderTags } from './getOrderTags';
import { OrderAddon, type OrderAddonJson } from './OrderAddon';
import type { OrderAddonCheckboxOption } from './OrderAddonCheckboxOption';
import { OrderImprovement, type OrderImprovementJson } from './OrderImprovement';
import { type AddonSection, OrderUpselling, type OrderUpsellingJson } from './OrderUpselling';

export interface OrderJson {
  readonly id: number;
  readonly uuid: string;
  readonly virtualProductHash: string;
  readonly tarnwellProductId?: string | null;
  readonly selected: boolean;
  readonly thumb: string;
  readonly name: string;
  readonly descriptionComponents?: DescriptionComponentsJson | null;
  readonly sumPrice: PriceJson;
  readonly sumDiscountPrice?: PriceJson | null;
  readonly quantity: number;
  readonly quantityMax?: number | null;
  readonly quantityMin: number;
  readonly isOrderable: boolean;
  /** The back end's slug. */
  readonly productGroup: string;
  readonly addons: readonly OrderAddonJson[];
  readonly improvements: readonly OrderImprovementJson[];
  readonly upselling: OrderUpsellingJson;
}

export type OrderServerJson = Required<Omit<OrderJson, 'virtualProductHash' | 'tarnwellProductId' | 'productGroup'>>;

/**
 * What each answer brings anew. An order whose price can't be read shows none, as it is ordered and paid all the same:
 * `currency` is that of the cart.
 */
export const readOrderValues = (json: OrderJson, currency = json.sumPrice.currency) => ({
  virtualProductHash: json.virtualProductHash,
  selected: json.selected,
  thumbnail: json.thumb,
  name: json.name,
  descriptionComponents: new DescriptionComponents(json.descriptionComponents),
  sumPrice: readPrice(json.sumPrice) ?? new Price({ value: NaN, currency }),
  sumDiscountPrice: readPrice(json.sumDiscountPrice),
  quantity: json.quantity,
  quantityMax: json.quantityMax ?? null,
  quantityMin: json.quantityMin,
  isOrderable: json.isOrderable,
  productGroup: EditorProductGroupUtil.mapProductGroup(json.productGroup),
  editorProductGroup: EditorProductGroupUtil.mapEditorProductGroup(json.productGroup),
  addons: readEach(json.addons, (addon) => new OrderAddon(addon)),
  improvements: readEach(json.improvements, (improvement) => new OrderImprovement(improvement)),
  upselling: new OrderUpselling(json.upselling),
});

export type OrderValues = ReturnType<typeof readOrderValues>;

/** One line of the cart: a project made in this app, or something bought on the shop's web pages. */
export class Order implements Record<keyof OrderValues, unknown> {
  readonly id: number;
  /** Of the project at the editor back end. */
  readonly uuid: string;
  /** The editor's; empty when the shop doesn't tell. */
  readonly tarnwellProductId: string;

  /** The shop's key of the variant, which it renews from time to time. */
  virtualProductHash!: string;
  selected!: boolean;
  thumbnail!: string;
  name!: string;
  descriptionComponents!: DescriptionComponents;
  sumPrice!: Price;
  /** The reduced price, if there is one. */
  sumDiscountPrice!: Price | null;
  quantity!: number;
  quantityMax!: number | null;
  quantityMin!: number;
  /** Whether all photos of the project have arrived. */
  isOrderable!: boolean;
  /** As the shop sells it. */
  productGroup!: OfferProductGroup;
  /** Decides which editor opens. */
  editorProductGroup!: OfferProductGroup;
  /** Of a web order. */
  addons!: readonly OrderAddon[];
  improvements!: readonly OrderImprovement[];
  upselling!: OrderUpselling;

  /** Of a change of this order, also of one that the whole cart waits for. */
  loadingState: LoadingState = LoadingState.DONE;

  /** Tells the shop of a change once it has answered the earlier ones. */
  readonly changeInTurn = createTurns();

  constructor(
    json: OrderJson,
    readonly isFromWeb: boolean,
    values = readOrderValues(json),
  ) {
    this.id = json.id;
    this.uuid = json.uuid;
    this.tarnwellProductId = json.tarnwellProductId ?? '';
    this.update(values);
    makeObservable(this, {
      virtualProductHash: observable,
      selected: observable,
      thumbnail: observable,
      name: observable,
      // Equal ones are kept, so that an answer draws only those orders again that it changes.
      descriptionComponents: observableStruct,
      sumPrice: observableStruct,
      sumDiscountPrice: observableStruct,
      quantity: observable,
      quantityMax: observable,
      quantityMin: observable,
      isOrderable: observable,
      productGroup: observable,
      editorProductGroup: observable,
      addons: observableRef,
      improvements: observableRef,
      upselling: observableRef,
      loadingState: observable,
      tags: computedStruct,
      selectedAddons: computed({ equals: haveSameContent }),
      isQuantityEditable: computed,
      isEveryAddonSelected: computed,
      isAnyAddonAvailable: computed,
      update: action,
      toggleSelectionLocally: action,
      setLoadingState: action,
      // Screens don't follow a value that has no line here.
    } satisfies Record<keyof OrderValues, object> & Record<string, object>);
  }

  updateFromJSON(json: OrderJson): void {
    this.update(readOrderValues(json));
  }

  update(values: Partial<OrderValues>): void {
    Object.assign(this, values);
  }

  /** Short facts under the name. */
  get tags(): readonly string[] {
    return getOrderTags(this);
  }

  get isQuantityEditable(): boolean {
    return this.quantityMax !== this.quantityMin;
  }

  get addonOptions(): readonly OrderAddonCheckboxOption[] {
    return [...this.improvements, this.upselling].flatMap(({ options }) => options);
  }

  get selectedAddons(): readonly (OrderAddon | OrderAddonCheckboxOption)[] {
    return this.isFromWeb ? [...this.addons] : this.addonOptions.filter(({ checked }) => checked);
  }

  /** What the page of add-ons can show: a group without a name isn't offered. */
  private get offeredAddons(): readonly OrderAddonCheckboxOption[] {
    return this.upselling.name ? this.addonOptions : this.improvements.flatMap(({ options }) => options);
  }

  get isEveryAddonSelected(): boolean {
    return this.offeredAddons.every(({ checked }) => checked);
  }

  get isAnyAddonAvailable(): boolean {
    return this.offeredAddons.length > 0;
  }

  getAddonsIds(onlyUnselected = false): string[] {
    return this.addonOptions.filter(({ checked }) => !onlyUnselected || !checked).map(({ key }) => key);
  }

  getAddonsMappedToSectionListByIds(ids: readonly string[]): AddonSection[] {
    const sections = this.improvements.map(({ name, options }) => ({
      title: name,
      data: options.filter(({ key }) => ids.includes(key)),
    }));
    return [...sections.filter(({ data }) => data.length), ...this.upselling.getMappedToSectionListByIds(ids)];
  }

  /** The server learns of it only where somebody tells it. */
  toggleSelectionLocally(selected = !this.selected): void {
    this.selected = selected;
  }

  setLoadingState(state: LoadingState): void {
    this.loadingState = state;
  }

  toServerJSON(): OrderServerJson {
    return {
      id: this.id,
      uuid: this.uuid,
      selected: this.selected,
      thumb: this.thumbnail,
      name: this.name,
      descriptionComponents: this.descriptionComponents.toServerJSON(),
      sumPrice: this.sumPrice.toServerJSON(),
      sumDiscountPrice: this.sumDiscountPrice?.toServerJSON() ?? null,
      quantity: this.quantity,
      quantityMax: this.quantityMax,
      quantityMin: this.quantityMin,
      isOrderable: this.isOrderable,
      addons: this.addons.map((addon) => addon.toServerJSON()),
      improvements: this.improvements.map((improvement) => improvement.toServerJSON()),
      upselling: this.upselling.toServerJSON(),
    };
  }
}

const haveSameContent = (before: Order['selectedAddons'], after: Order['selectedAddons']) =>
  compareStructural(...([before, after].map((list) => list.map((addon) => addon.toServerJSON())) as [object, object]));
