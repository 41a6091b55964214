import { flow, makeAutoObservable, reaction } from 'mobx';
import type { VariantKey } from '@/common/offer/findVariant';
import type { Variant } from '@/common/offer/Variant';
import { wait } from '@/common/wait';
import { AutoCreation, type AutoCreationOwner } from './AutoCreation';
import { CrossSelling, type CrossSellingOwner } from './CrossSelling';
import { ThumbnailGeneration, type ThumbnailGenerationOwner } from './ThumbnailGeneration';

export type SmartStoreOwner = AutoCreationOwner &
  CrossSellingOwner &
  ThumbnailGenerationOwner & {
    readonly offerStore: {
      readonly offer: {
        getVariantByTarnwellProductId(productId: string, key?: VariantKey): Variant | undefined;
      } | null;
    };
  };

/** Owns what proposes projects by itself. */
export class SmartStore {
  readonly crossSelling: CrossSelling;
  readonly autoCreation: AutoCreation;
  readonly thumbnailGeneration: ThumbnailGeneration;

  constructor(readonly rootStore: SmartStoreOwner) {
    this.crossSelling = new CrossSelling(rootStore);
    this.autoCreation = new AutoCreation(rootStore);
    this.thumbnailGeneration = new ThumbnailGeneration(rootStore);
    makeAutoObservable(
      this,
      { rootStore: false, crossSelling: false, autoCreation: false, thumbnailGeneration: false },
      { autoBind: true },
    );
    const { crossSelling, autoCreation } = this;
    const readShop = () => [rootStore.offerStore.offer, autoCreation.autoCreationConfigs];
    reaction(
      readShop,
      // A later suggestion is newer than the offer, and stays as it is until the next one.
      () => crossSelling.projectPropositions.forEach(({ creationVariant }) => this.renewVariant(creationVariant)),
      { signal: rootStore.lifetime },
    );
    reaction(
      () => [...readShop(), autoCreation.notUsedPropositions],
      () => this.renewPropositions(),
      { signal: rootStore.lifetime },
    );
  }

  init = flow(function* (this: SmartStore) {
    yield* wait(this.autoCreation.init());
  });

  /**
   * As it is sold today. The id is the editor's; another variant of the product comes only when the offer lacks the one
   * with the key. The configurations of automatic creation tell only of products that the offer lacks: they may be days
   * older.
   */
  getVariantByTarnwellProductId(productId: string, key?: VariantKey): Variant | undefined {
    const { autoCreation, rootStore } = this;
    const { offer } = rootStore.offerStore;
    return (
      offer?.getVariantByTarnwellProductId(productId, key) ?? autoCreation.getVariantByTarnwellProductId(productId, key)
    );
  }

  /** Suggestions and proposed projects are kept for weeks, and the shop changes its variants and prices meanwhile. */
  renewVariant(holder: { variant: Variant }): boolean {
    if (!this.rootStore.offerStore.offer) return false;
    const variant = this.getVariantByTarnwellProductId(holder.variant.tarnwellProductId, holder.variant);
    if (variant) holder.variant = variant;
    return variant !== undefined;
  }

  private renewPropositions(): void {
    const { autoCreation, rootStore } = this;
    const isShopKnown = rootStore.offerStore.offer && autoCreation.autoCreationConfigs.length;
    for (const proposition of autoCreation.notUsedPropositions) {
      if (!this.renewVariant(proposition) && isShopKnown) autoCreation.removeAutoCreationProposition(proposition.id);
    }
  }
}
