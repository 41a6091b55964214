import { makeAutoObservable, observableRef } from 'mobx';
import type { SmartCreationParams } from '@/engine/smart/build/SmartCreationParams';

/** What a smart photobook takes, and what became of its creation. */
export class SmartConfiguration {
  minPhotos = 0;
  maxPhotos = 0;
  /** The slides were built by the smart creation. */
  isAfterSmart = false;
  isSmartCreationUnsuccessful = false;
  /** Uuids of the photos that found no place. */
  unusedPhotosId: readonly string[] = [];

  constructor(segment?: SmartCreationParams) {
    if (segment) {
      this.minPhotos = segment.photosLimit.min;
      this.maxPhotos = segment.photosLimit.max;
      this.isAfterSmart = segment.isAfterSmart;
      this.unusedPhotosId = segment.unusedPhotosId;
    }
    makeAutoObservable(this, { unusedPhotosId: observableRef });
  }

  markAsUnsuccessful(): void {
    this.isSmartCreationUnsuccessful = true;
    this.isAfterSmart = false;
  }

  toServerJSON(): SmartCreationParams {
    return {
      unusedPhotosId: this.unusedPhotosId,
      photosLimit: { min: this.minPhotos, max: this.maxPhotos },
      isAfterSmart: this.isAfterSmart,
    };
  }
}
