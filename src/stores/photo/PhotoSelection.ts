import { makeAutoObservable } from 'mobx';

export interface PhotosLimit {
  readonly min: number;
  readonly max: number;
}

/** The photos chosen for the open project. Nothing can be chosen yet. */
export class PhotoSelection {
  /** The editor store replaces it by the limit of the open project. */
  getPhotosLimit = (): PhotosLimit => ({ min: 0, max: 0 });

  constructor() {
    makeAutoObservable(this, { getPhotosLimit: false }, { autoBind: true });
  }
}
