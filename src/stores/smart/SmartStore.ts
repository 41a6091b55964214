import { flow, makeAutoObservable, reaction } from 'mobx';
import type { Variant } from '@/common/offer/Variant';
import { wait } from '@/common/wait';
import { AutoCreation, type AutoCreationOwner } from './AutoCreation';
import { CrossSelling, type CrossSellingOwner } from './CrossSelling';
import { ThumbnailGeneration, type ThumbnailGenerationOwner } from './ThumbnailGeneration';

export type SmartStoreOwner = AutoCreationOwner &
  CrossSellingOwner &
  ThumbnailGenerationOwner & {
    readonly offerStore: {
      readonly offer: { getVariantByTarnwellProductId(productId: string): Variant | undefined } | null;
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
    reaction(
      () => [
        rootStore.offerStore.offer,
        autoCreation.autoCreationConfigs,
        autoCreation.notUsedPropositions,
        crossSelling.projectPropositions,
      ],
      () => this.renewVariants(),
      { signal: rootStore.lifetime },
    );
  }

  init = flow(function* (this: SmartStore) {
    yield* wait(this.autoCreation.init());
  });

  /** As it is sold today: by the offer, or by the configurations of automatic creation. The id is the editor's. */
  getVariantByTarnwellProductId(productId: string): Variant | undefined {
    const { offer } = this.rootStore.offerStore;
    return (
      offer?.getVariantByTarnwellProductId(productId) ?? this.autoCreation.getVariantByTarnwellProductId(productId)
    );
  }

  /** Propositions are kept for weeks, and the shop changes its variants and prices meanwhile. */
  private renewVariants(): void {
    const { crossSelling, autoCreation, rootStore } = this;
    for (const { creationVariant } of crossSelling.projectPropositions) {
      const { variant } = creationVariant;
      creationVariant.variant = this.getVariantByTarnwellProductId(variant.tarnwellProductId) ?? variant;
    }
    const isShopKnown = rootStore.offerStore.offer && autoCreation.autoCreationConfigs.length;
    for (const proposition of autoCreation.notUsedPropositions) {
      const variant = this.getVariantByTarnwellProductId(proposition.variant.tarnwellProductId);
      if (variant) proposition.variant = variant;
      else if (isShopKnown) autoCreation.removeAutoCreationProposition(proposition.id);
    }
  }
}
