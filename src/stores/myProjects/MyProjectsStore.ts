import { flow, makeAutoObservable, observableStruct, reaction } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorMode } from '@/common/EditorMode';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import { appState } from '@/platform/appState';
import { fileSystem } from '@/platform/fileSystem';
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

/** The last one that this page has stored: browsers may have the project open in several. */
interface LastCopy {
  readonly projectId: string;
  readonly work: string;
  readonly isWritten: Promise<boolean>;
}

const modesNotKept: readonly EditorMode[] = [EditorMode.EDIT_FROM_CART, EditorMode.EDIT_FROM_CROSS_SELLING];

/** In milliseconds. No more editing than that is lost when the app ends without a word. */
const keepingInterval = 20_000;

/** The projects kept on the device, and which projects were put in the cart. */
export class MyProjectsStore {
  projectsAddedToCart: string[] = [];
  _localProjectsMeta: readonly LocalProjectMeta[] = [];
  /** In the order of their changes. */
  private unwrittenCopies: readonly UnwrittenCopy[] = [];
  private isKeepingOpenProject = true;
  private lastCopy: LastCopy | undefined;
  /** The entry under a number that the open project no longer has. It goes once there is one under the new number. */
  private formerEntry: { readonly projectId: string; readonly formerId: string } | undefined;

  constructor(readonly rootStore: MyProjectsStoreOwner) {
    makeAutoObservable<this, 'unwrittenCopies' | 'isKeepingOpenProject' | 'lastCopy' | 'formerEntry'>(
      this,
      {
        rootStore: false,
        _localProjectsMeta: observableStruct,
        unwrittenCopies: false,
        isKeepingOpenProject: false,
        lastCopy: false,
        formerEntry: false,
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
    // There the system may end the app at once.
    const listener = appState.addListener((state) => {
      if (state === 'background') void this.keepOpenProject();
    });
    const timer = setInterval(() => void this.keepOpenProject(), keepingInterval);
    lifetime.addEventListener('abort', () => {
      listener.remove();
      clearInterval(timer);
    });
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

  /** Whether the changes to the open project are nowhere but in the editor. */
  get isEditingWithoutCopy(): boolean {
    const { mode, project } = this.rootStore.editorStore;
    return project !== null && modesNotKept.includes(mode);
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

  /** The open project as it is now. Tells whether it is kept, or nothing where it is not to be. Never rejects. */
  async keepOpenProject(): Promise<boolean | undefined> {
    const { productFamily, product, project, presentation } = this.rootStore.editorStore;
    if (!this.isKeepingOpenProject || !this.shouldStoreProjectLocally) return undefined;
    try {
      return await this.storeProjectLocally({
        productFamily: productFamily?.toServerJSON(),
        product: product?.toServerJSON(),
        project: project?.toServerJSON(),
        presentation: presentation?.toServerJSON(),
      });
    } catch (error) {
      this.rootStore.services.errorTracking.logError(error, { projectId: project?.id });
      return false;
    }
  }

  /** For one that has just got another number than the one under which it was kept. */
  async keepRenumberedProject(formerId: string): Promise<void> {
    const { project } = this.rootStore.editorStore;
    if (project) this.formerEntry = { projectId: project.id, formerId };
    await this.keepOpenProject();
  }

  /** For a restart after which nobody may find the project any more. */
  stopKeepingOpenProject(): void {
    this.isKeepingOpenProject = false;
  }

  /**
   * Keeps the documents of the open project. Tells whether they are kept, once that is certain, or nothing where they are
   * not to be. When there is no room for them, the earlier copy stays.
   */
  storeProjectLocally(segments: Partial<EditorSegments>): Promise<boolean | undefined> {
    const { project, product, productFamily } = segments;
    if (!this.shouldStoreProjectLocally || !project) return Promise.resolve(undefined);
    const { storage, analytics, errorTracking } = this.rootStore.services;
    const projectId = project.id;
    const text = JSON.stringify(segments);
    const work = describeWork(text, project);
    if (this.lastCopy?.projectId === projectId && this.lastCopy.work === work) {
      // Another page may have written a newer copy since, or removed it: the customer has deleted or ordered the project.
      this._localProjectsMeta = storage.getLocalProjectsMeta();
      const isListed = this._localProjectsMeta.some((meta) => meta.projectId === projectId);
      return isListed ? this.lastCopy.isWritten : Promise.resolve(undefined);
    }
    const lastModified = Date.now();
    const name = product?.displayName;
    const meta = { projectId, name, lastModified };
    let putBack: () => void;
    try {
      putBack = storage.saveProjectLocally(text, meta);
    } catch (error) {
      errorTracking.logError(error, { projectId });
      return Promise.resolve(false);
    }
    const isKnown = this._localProjectsMeta.some((other) => other.projectId === projectId);
    this._localProjectsMeta = isKnown
      ? this._localProjectsMeta.map((other) => (other.projectId === projectId ? meta : other))
      : [...this._localProjectsMeta, meta];
    if (product && productFamily) {
      analytics.projectAddedToMyProjects(productFamily.productType, product.displayName, lastModified);
    }
    log.v('Project stored locally', { projectId });
    const isWritten = this.awaitWriting({ projectId, putBack });
    this.lastCopy = { projectId, work, isWritten };
    return isWritten;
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

  /** The browser's storage says only now whether it has room. */
  private async awaitWriting(copy: UnwrittenCopy): Promise<boolean> {
    this.unwrittenCopies = [...this.unwrittenCopies, copy];
    try {
      await this.rootStore.services.storage.flushUserStorage();
      // The earlier ones are written with it.
      this.unwrittenCopies = this.unwrittenCopies.slice(this.unwrittenCopies.indexOf(copy) + 1);
      this.removeFormerEntry(copy);
      return true;
    } catch (error) {
      this.rootStore.services.errorTracking.logError(error, { projectId: copy.projectId });
      // A later one is still being written, and decides for all.
      if (this.unwrittenCopies.at(-1) === copy) this.putBackEarlierCopies();
      return false;
    }
  }

  private removeFormerEntry({ projectId }: UnwrittenCopy): void {
    if (this.formerEntry?.projectId !== projectId) return;
    this.removeLocalProject(this.formerEntry.formerId);
    this.formerEntry = undefined;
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

/**
 * The documents as far as customers change them. The photos' records in them also get scores while nobody does anything:
 * of these, only which photo stands for which id counts.
 */
function describeWork(text: string, { projectSave }: EditorSegments['project']): string {
  const entries = [...(projectSave?.extraData.selectedPhotosMap ?? [])] as SelectedPhotoEntry[];
  const pairs = entries.map(({ photo, photoId, photoUuid }) => `${photoUuid} ${photo?.id ?? photoId}`);
  return text.replace(JSON.stringify(entries), () => pairs.sort().join());
}

/** One that is not there is as good as deleted. */
async function deleteFile(uri: string): Promise<void> {
  try {
    await fileSystem.delete(uri);
  } catch (error) {
    log.v('The picture of a removed project was not deleted', { error: String(error) });
  }
}
