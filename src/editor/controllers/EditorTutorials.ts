import { makeAutoObservable } from 'mobx';
import type { AppServices } from '@/services/AppServices';

/**
 * Whether a tutorial of the editor is still to be shown. Closed with a tick it stays away for good, closed without one
 * until the app is started again.
 */
export class EditorTutorials {
  showImageActionsTutorial: boolean;
  showSlidesOrderTutorial: boolean;

  constructor(private readonly services: Pick<AppServices, 'storage'>) {
    this.showImageActionsTutorial = !services.storage.getIsImageActionsTutorialAlreadySeen();
    this.showSlidesOrderTutorial = !services.storage.getIsSlidesOrderTutorialAlreadySeen();
    makeAutoObservable<this, 'services'>(this, { services: false }, { autoBind: true });
  }

  get shouldShowImageActionsTutorial(): boolean {
    return this.showImageActionsTutorial;
  }

  get shouldShowSlidesOrderTutorial(): boolean {
    return this.showSlidesOrderTutorial;
  }

  setImageActionsTutorialAsAlreadySeen(doNotShowAgain: boolean): void {
    if (doNotShowAgain) this.services.storage.saveIsImageActionsTutorialAlreadySeen();
    this.showImageActionsTutorial = false;
  }

  setSlidesOrderTutorialAsAlreadySeen(doNotShowAgain: boolean): void {
    if (doNotShowAgain) this.services.storage.saveIsSlidesOrderTutorialAlreadySeen();
    this.showSlidesOrderTutorial = false;
  }
}
