import { EditorProductGroupUtil } from '@/common/EditorProductGroupUtil';
import { Price, type PriceJson } from '@/common/offer/Price';
import type { OfferProductGroup } from '@/common/OfferProductGroup';

interface AddonOptionJson {
  readonly checked: boolean;
}

export interface OrderJson {
  readonly id: number;
  /** Of the project at the editor back end. */
  readonly uuid: string;
  readonly name: string;
  readonly tarnwellProductId: string;
  readonly productGroup: string;
  readonly sumPrice: PriceJson;
  readonly improvements: readonly { readonly options: readonly AddonOptionJson[] }[];
  readonly upselling: { readonly options: readonly AddonOptionJson[] };
}

/** A project in the cart, as far as the app shows carts yet. */
export class Order {
  readonly id: number;
  readonly uuid: string;
  readonly name: string;
  readonly tarnwellProductId: string;
  readonly productGroup: OfferProductGroup;
  readonly sumPrice: Price;
  private readonly addonOptions: readonly AddonOptionJson[];

  constructor({ id, uuid, name, tarnwellProductId, productGroup, sumPrice, improvements, upselling }: OrderJson) {
    this.id = id;
    this.uuid = uuid;
    this.name = name;
    this.tarnwellProductId = tarnwellProductId;
    this.productGroup = EditorProductGroupUtil.mapProductGroup(productGroup);
    this.sumPrice = new Price(sumPrice);
    this.addonOptions = [...improvements, upselling].flatMap(({ options }) => options);
  }

  get isAnyAddonAvailable(): boolean {
    return this.addonOptions.length > 0;
  }

  get isEveryAddonSelected(): boolean {
    return this.addonOptions.every(({ checked }) => checked);
  }
}
