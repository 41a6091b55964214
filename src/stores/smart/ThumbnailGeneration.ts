import { makeAutoObservable, observableRef } from 'mobx';
import type { CapturedView } from '@/editor/kinds/viewHandles';

/** The testers' capture of proposition pictures. It captures nothing yet. */
export class ThumbnailGeneration {
  viewShotRef: CapturedView | null = null;
  /** The editor shows the view that is captured. */
  isGeneratorInjected = false;

  constructor(readonly rootStore: object) {
    makeAutoObservable(this, { rootStore: false, viewShotRef: observableRef }, { autoBind: true });
  }

  setViewShotRef(view: CapturedView | null): void {
    this.viewShotRef = view;
    if (!view) this.isGeneratorInjected = false;
  }
}
