import { makeAutoObservable, observableRef } from 'mobx';
import { Variant, type VariantJson } from '@/common/offer/Variant';
import { ImageUtil } from '@/platform/imageSize';
import { randomUUID } from '@/platform/randomUUID';

/** What kind of product a proposition makes. */
export const RecommendationType = {
  AUTO: 'auto',
  SCORING: 'scoring',
  /** A photobook that fills itself, and takes more photos than its first pages show. */
  SMART: 'smart',
} as const;

export type RecommendationType = (typeof RecommendationType)[keyof typeof RecommendationType];

/** Where a photo lies on the picture of a product, in fractions of it. It is turned about its top-left corner. */
export interface CreationVariantImageSlotPosition {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** In degrees, clockwise. */
  readonly rotation: number;
}

export interface CreationVariantJson {
  readonly id?: string | null;
  readonly displayName?: string | null;
  readonly variant: VariantJson;
  readonly type: RecommendationType;
  readonly imageSlotsNumber: number;
  readonly imageSlots: readonly CreationVariantImageSlotPosition[];
  readonly thumbnailUrl?: string | null;
}

/** The template of a proposition, as the shop sends it. */
export class CreationVariant {
  readonly id: string;
  readonly displayName: string | null;
  variant: Variant;
  readonly type: RecommendationType;
  /** How many photos it takes at least. */
  readonly imageSlotsNumber: number;
  readonly imageSlots: readonly CreationVariantImageSlotPosition[];
  /** Of the product, with gaps for the photos. */
  readonly thumbnailUrl: string;
  /** Width divided by height of that picture; known once it has been measured. */
  ratio = 1;

  constructor(json: CreationVariantJson) {
    this.id = json.id || randomUUID();
    this.displayName = json.displayName ?? null;
    this.variant = new Variant(json.variant);
    this.type = json.type;
    this.imageSlotsNumber = json.imageSlotsNumber;
    this.imageSlots = json.imageSlots.map(({ x, y, width, height, rotation }) => ({ x, y, width, height, rotation }));
    this.thumbnailUrl = json.thumbnailUrl ?? '';
    makeAutoObservable(this, { variant: observableRef, imageSlots: false, toServerJSON: false }, { autoBind: true });
    void this.setThumbnailRatio();
  }

  async setThumbnailRatio(): Promise<void> {
    const size = this.thumbnailUrl ? await ImageUtil.getImageWidthHeight(this.thumbnailUrl) : null;
    if (size) this.setRatio(size.width / size.height);
  }

  toServerJSON(): CreationVariantJson {
    const { id, displayName, type, variant, imageSlotsNumber, thumbnailUrl, imageSlots } = this;
    return { id, displayName, type, variant: variant.toServerJSON(), imageSlotsNumber, thumbnailUrl, imageSlots };
  }

  private setRatio(ratio: number): void {
    this.ratio = ratio;
  }
}
