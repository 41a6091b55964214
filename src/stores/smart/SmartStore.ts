import { flow, makeAutoObservable } from 'mobx';
import { wait } from '@/common/wait';
import { AutoCreation, type AutoCreationOwner } from './AutoCreation';
import { CrossSelling, type CrossSellingOwner } from './CrossSelling';
import { ThumbnailGeneration, type ThumbnailGenerationOwner } from './ThumbnailGeneration';

export type SmartStoreOwner = AutoCreationOwner & CrossSellingOwner & ThumbnailGenerationOwner;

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
  }

  init = flow(function* (this: SmartStore) {
    yield* wait(this.autoCreation.init());
  });
}
