import { makeAutoObservable, observableRef } from 'mobx';
import { Variant, type VariantJson } from '@/common/offer/Variant';
import { AutoCreationOfferProductBasic } from './AutoCreationOfferProductBasic';
import type { CreationVariantImageSlotPosition } from './CreationVariant';

export interface PropositionPhoto {
  /** Of the photo on the device. */
  readonly id: string;
  /** Chosen for the project. The others are offered beside it. */
  readonly isSelected: boolean;
  readonly isDuplicated: boolean;
  readonly isUtility: boolean;
  readonly score: number;
  /** Milliseconds since 1970. */
  readonly time: number;
}

export interface AutoCreationPropositionJson {
  readonly id: string;
  readonly photos: readonly PropositionPhoto[];
  readonly variant: VariantJson;
  /** Of the configuration it was made for. */
  readonly configId: number | string;
  readonly thumbnailUrl: string;
  readonly ratio: number;
  readonly imageSlots?: readonly CreationVariantImageSlotPosition[];
  readonly used: boolean;
  readonly name?: string;
  readonly product: { readonly name: string };
}

/** A project that the app has thought out from the photos on the device. */
export class AutoCreationProposition {
  readonly id: string;
  /** Thousands in all: entries are replaced, not watched one by one. */
  photos: readonly PropositionPhoto[];
  variant: Variant;
  readonly configId: number | string;
  readonly thumbnailUrl: string;
  /** Width divided by height of that picture. */
  readonly ratio: number;
  readonly imageSlots: readonly CreationVariantImageSlotPosition[];
  /** A project was made of it. */
  used: boolean;
  readonly name: string;
  readonly product: AutoCreationOfferProductBasic;

  constructor(json: AutoCreationPropositionJson) {
    this.id = json.id;
    this.photos = json.photos;
    this.variant = new Variant(json.variant);
    this.configId = json.configId;
    this.thumbnailUrl = json.thumbnailUrl;
    this.ratio = json.ratio;
    this.imageSlots = json.imageSlots ?? [];
    this.used = json.used;
    this.name = json.name || this.variant.name;
    this.product = new AutoCreationOfferProductBasic(json.product);
    makeAutoObservable(this, {
      photos: observableRef,
      variant: observableRef,
      imageSlots: false,
      product: false,
      toServerJSON: false,
    });
  }

  toServerJSON(): AutoCreationPropositionJson {
    const { id, photos, variant, configId, thumbnailUrl, ratio, imageSlots, used, name, product } = this;
    return {
      id,
      photos,
      variant: variant.toServerJSON(),
      configId,
      thumbnailUrl,
      ratio,
      imageSlots,
      used,
      name,
      product: product.toServerJSON(),
    };
  }
}
