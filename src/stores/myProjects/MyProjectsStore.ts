import { flow, makeAutoObservable, observableRef, reaction } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorMode } from '@/common/EditorMode';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { appState } from '@/platform/appState';
import { fileSystem } from '@/platform/fileSystem';
import { keyValueStores } from '@/platform/keyValueStore';
import type { AppServices } from '@/services/AppServices';
import { log } from '@/services/errorTracking/log';
import type { LocalProject, LocalProjectMeta } from '@/services/storage/records';
import { getThumbnailUri, isFileName } from '@/services/storage/thumbnailUri';

interface OpenDocument<Document> {
  toServerJSON(): Document;
}

export interface MyProjectsStoreOwner {
  readonly services: Pick<AppServices, 'storage' | 'analytics' | 'errorTracking'>;
  readonly lifetime: AbortSignal;
  readonly editorStore: {
    readonly mode: EditorMode;
    readonly projectWasRemovedOnServer: boolean;
    readonly productFamily: OpenDocument<EditorSegments['productFamily']> | null;
    readonly product: OpenDocument<EditorSegments['product'] | undefined> | null;
    readonly project: ({ readonly id: string } & OpenDocument<EditorSegments['project']>) | null;
    readonly presentation: ({ readonly wasOpened: boolean } & OpenDocument<EditorSegments['presentation']>) | null;
  };
}

/** A copy of which nobody knows yet whether the storage had room for it. */
interface UnwrittenCopy {
  readonly projectId: string;
  readonly putBack: () => void;
}

const modesNotKept: readonly EditorMode[] = [EditorMode.EDIT_FROM_CART, EditorMode.EDIT_FROM_CROSS_SELLING];

/** The projects kept on the device, and which projects were put in the cart. */
export class MyProjectsStore {
  projectsAddedToCart: string[] = [];
  _localProjectsMeta: readonly LocalProjectMeta[] = [];
  /** In the order of their changes. */
  private unwrittenCopies: readonly UnwrittenCopy[] = [];
  private isKeepingOpenProject = true;
  /** The last one that was stored here: browsers may have the project open in several pages. */
  private lastCopy: { readonly projectId: string; readonly text: string | undefined } | undefined;

  constructor(readonly rootStore: MyProjectsStoreOwner) {
    makeAutoObservable<this, 'unwrittenCopies' | 'isKeepingOpenProject' | 'lastCopy'>(
      this,
      {
        rootStore: false,
        _localProjectsMeta: observableRef,
        unwrittenCopies: false,
        isKeepingOpenProject: false,
        lastCopy: false,
      },
      { autoBind: true },
    );
    const { services, lifetime } = rootStore;
    // Not at once: it would store the empty list over the ids that are still to be read.
    reaction(
      () => [...this.projectsAddedToCart],
      (ids) => services.storage.saveAddedToCartProjects(ids),
      { signal: lifetime },
    );
    // There the system may end the app without a word.
    const listener = appState.addListener((state) => {
      if (state === 'background') void this.keepOpenProject();
    });
    lifetime.addEventListener('abort', () => listener.remove());
  }

  /** Newest first. */
  get localProjectsMeta(): readonly LocalProjectMeta[] {
    return [...this._localProjectsMeta].sort((a, b) => b.lastModified - a.lastModified);
  }

  /** Whether the open project may be kept on the device. */
  get shouldStoreProjectLocally(): boolean {
    const { mode, presentation, project, projectWasRemovedOnServer } = this.rootStore.editorStore;
    return (
      !modesNotKept.includes(mode) &&
      presentation?.wasOpened === true &&
      project !== null &&
      !this.projectsAddedToCart.includes(project.id) &&
      !projectWasRemovedOnServer
    );
  }

  // oxlint-disable-next-line require-yield -- start-up awaits every step as a flow
  init = flow(function* (this: MyProjectsStore) {
    this.loadProjectsFromStorage();
  });

  /** Also after somebody signed in, who has a storage of their own. */
  loadProjectsFromStorage(): void {
    const { storage } = this.rootStore.services;
    this.unwrittenCopies = [];
    this.lastCopy = undefined;
    this.projectsAddedToCart = storage.getAddedToCartProjects();
    this._localProjectsMeta = storage.getLocalProjectsMeta();
  }

  saveThatProjectWasAddedToCart(projectId: string): void {
    if (!this.projectsAddedToCart.includes(projectId)) this.projectsAddedToCart.push(projectId);
  }

  removeProjectsAddedToCart(projectIds: readonly string[]): void {
    this.projectsAddedToCart = this.projectsAddedToCart.filter((id) => !projectIds.includes(id));
  }

  getLocalProjectSegments(projectId: string): LocalProject | null {
    return this.rootStore.services.storage.getLocalProject(projectId);
  }

  /** The open project as it is now, where it may be kept. Tells whether it is. */
  keepOpenProject(): Promise<boolean> {
    const { productFamily, product, project, presentation } = this.rootStore.editorStore;
    if (!this.isKeepingOpenProject || !this.shouldStoreProjectLocally) return Promise.resolve(false);
    return this.storeProjectLocally({
      productFamily: productFamily?.toServerJSON(),
      product: product?.toServerJSON(),
      project: project?.toServerJSON(),
      presentation: presentation?.toServerJSON(),
    });
  }

  /** For a restart after which nobody may find the project any more. */
  stopKeepingOpenProject(): void {
    this.isKeepingOpenProject = false;
  }

  /**
   * Keeps the documents of the open project, where it may be kept. Tells whether they are, once that is certain; when
   * there is no room for them, the earlier copy stays.
   */
  storeProjectLocally(segments: Partial<EditorSegments>): Promise<boolean> {
    const { project, product, productFamily } = segments;
    if (!this.shouldStoreProjectLocally || !project) return Promise.resolve(false);
    const { storage, analytics, errorTracking } = this.rootStore.services;
    const projectId = project.id;
    if (this.hasOnlyAnotherPageChanged(projectId, segments)) {
      this._localProjectsMeta = storage.getLocalProjectsMeta();
      return Promise.resolve(true);
    }
    const lastModified = Date.now();
    const name = product?.displayName;
    const meta = { projectId, name, thumbnailUrl: getThumbnailUri(projectId), lastModified };
    let putBack: () => void;
    try {
      putBack = storage.saveProjectLocally(segments as LocalProject, meta);
    } catch (error) {
      errorTracking.logError(error, { projectId });
      return Promise.resolve(false);
    }
    this.lastCopy = { projectId, text: storage.getLocalProjectText(projectId) };
    const isKnown = this._localProjectsMeta.some((other) => other.projectId === projectId);
    this._localProjectsMeta = isKnown
      ? this._localProjectsMeta.map((other) => (other.projectId === projectId ? meta : other))
      : [...this._localProjectsMeta, meta];
    if (product && productFamily) {
      analytics.projectAddedToMyProjects(productFamily.productType, product.displayName, lastModified);
    }
    log.v('Project stored locally', { projectId });
    return this.awaitWriting({ projectId, putBack });
  }

  removeLocalProject(projectId: string): void {
    const { storage, analytics } = this.rootStore.services;
    this.unwrittenCopies = this.unwrittenCopies.filter((copy) => copy.projectId !== projectId);
    this._localProjectsMeta = this._localProjectsMeta.filter((meta) => meta.projectId !== projectId);
    storage.removeLocalProject(projectId);
    analytics.projectRemovedFromMyProjects();
    analytics.logEvent(AnalyticsEventType.EVENT, [AnalyticsEventTag.MY_PROJECTS], 'Project removed', { projectId });
    this.tellOfNewestProject();
    if (isFileName(projectId)) void deleteFile(getThumbnailUri(projectId));
  }

  /** Then the copy that is kept is the better one. */
  private hasOnlyAnotherPageChanged(projectId: string, segments: Partial<EditorSegments>): boolean {
    if (this.lastCopy?.projectId !== projectId) return false;
    const { text } = this.lastCopy;
    const keptText = this.rootStore.services.storage.getLocalProjectText(projectId);
    return keptText !== undefined && keptText !== text && JSON.stringify(segments) === text;
  }

  /** The browser's storage says only now whether it has room. */
  private async awaitWriting(copy: UnwrittenCopy): Promise<boolean> {
    this.unwrittenCopies = [...this.unwrittenCopies, copy];
    try {
      await keyValueStores.flush();
      // The earlier ones are written with it.
      this.unwrittenCopies = this.unwrittenCopies.slice(this.unwrittenCopies.indexOf(copy) + 1);
      return true;
    } catch (error) {
      this.rootStore.services.errorTracking.logError(error, { projectId: copy.projectId });
      // A later one is still being written, and decides for all.
      if (this.unwrittenCopies.at(-1) === copy) this.putBackEarlierCopies();
      return false;
    }
  }

  private putBackEarlierCopies(): void {
    const { storage, analytics } = this.rootStore.services;
    for (const { putBack } of [...this.unwrittenCopies].reverse()) putBack();
    this.unwrittenCopies = [];
    this.lastCopy = undefined;
    this._localProjectsMeta = storage.getLocalProjectsMeta();
    analytics.projectRemovedFromMyProjects();
    this.tellOfNewestProject();
  }

  /** The push vendor's tags describe the newest project on the device. They must be gone by now. */
  private tellOfNewestProject(): void {
    const { analytics } = this.rootStore.services;
    const [newest] = this.localProjectsMeta;
    const copy = newest && this.getLocalProjectSegments(newest.projectId);
    const { productType } = (copy?.productFamily ?? {}) as { readonly productType?: string };
    const { displayName } = (copy?.product ?? {}) as { readonly displayName?: string };
    if (!newest || productType === undefined || displayName === undefined) return;
    analytics.projectAddedToMyProjects(productType, displayName, newest.lastModified);
  }
}

/** One that is not there is as good as deleted. */
async function deleteFile(uri: string): Promise<void> {
  try {
    await fileSystem.delete(uri);
  } catch (error) {
    log.v('The picture of a removed project was not deleted', { error: String(error) });
  }
}
