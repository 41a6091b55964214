import { flow, makeAutoObservable, observableRef, reaction } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { AppServices } from '@/services/AppServices';
import type { LocalProjectMeta } from '@/services/storage/records';

export interface MyProjectsStoreOwner {
  readonly services: Pick<AppServices, 'storage' | 'analytics'>;
  readonly lifetime: AbortSignal;
}

/** The projects kept on the device, and which projects were put in the cart. The editor can't keep any yet. */
export class MyProjectsStore {
  projectsAddedToCart: string[] = [];
  _localProjectsMeta: LocalProjectMeta[] = [];

  constructor(readonly rootStore: MyProjectsStoreOwner) {
    makeAutoObservable(this, { rootStore: false, _localProjectsMeta: observableRef }, { autoBind: true });
    reaction(
      () => [...this.projectsAddedToCart],
      (ids) => rootStore.services.storage.saveAddedToCartProjects(ids),
      { signal: rootStore.lifetime },
    );
  }

  // oxlint-disable-next-line require-yield -- start-up awaits every step as a flow
  init = flow(function* (this: MyProjectsStore) {
    this.loadProjectsFromStorage();
  });

  loadProjectsFromStorage(): void {
    const { storage } = this.rootStore.services;
    this.projectsAddedToCart = storage.getAddedToCartProjects();
    this._localProjectsMeta = storage.getLocalProjectsMeta();
  }

  removeLocalProject(projectId: string): void {
    const { storage, analytics } = this.rootStore.services;
    this._localProjectsMeta = this._localProjectsMeta.filter((meta) => meta.projectId !== projectId);
    storage.removeLocalProject(projectId);
    analytics.projectRemovedFromMyProjects();
    analytics.logEvent(AnalyticsEventType.EVENT, [AnalyticsEventTag.MY_PROJECTS], 'Project removed', { projectId });
  }
}
