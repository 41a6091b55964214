import { flow, makeAutoObservable, observableStruct, reaction } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { fileSystem } from '@/platform/fileSystem';
import type { AppServices } from '@/services/AppServices';
import { log } from '@/services/errorTracking/log';
import type { LocalProject, LocalProjectMeta } from '@/services/storage/records';
import { getThumbnailUri, isFileName } from '@/services/storage/thumbnailUri';
import { type CopiedSegments, OpenProjectKeeper, type OpenProjectKeeperOwner } from './OpenProjectKeeper';

export interface MyProjectsStoreOwner extends OpenProjectKeeperOwner {
  readonly services: Pick<AppServices, 'storage' | 'analytics' | 'errorTracking'>;
}

/** A copy of which nobody knows yet whether the storage had room for it. */
interface UnwrittenCopy {
  readonly projectId: string;
  readonly putBack: () => void;
}

/** The projects kept on the device, and which projects were put in the cart. */
export class MyProjectsStore {
  projectsAddedToCart: string[] = [];
  _localProjectsMeta: readonly LocalProjectMeta[] = [];
  /** In the order of their changes. */
  private unwrittenCopies: readonly UnwrittenCopy[] = [];
  private readonly openProject: OpenProjectKeeper;

  constructor(readonly rootStore: MyProjectsStoreOwner) {
    makeAutoObservable<this, 'unwrittenCopies' | 'openProject'>(
      this,
      { rootStore: false, _localProjectsMeta: observableStruct, unwrittenCopies: false, openProject: false },
      { autoBind: true },
    );
    this.openProject = new OpenProjectKeeper(rootStore, this);
    const { services, lifetime } = rootStore;
    // Not at once: it would store the empty list over the ids that are still to be read.
    reaction(
      () => [...this.projectsAddedToCart],
      (ids) => services.storage.saveAddedToCartProjects(ids),
      { signal: lifetime },
    );
  }

  /** Newest first. */
  get localProjectsMeta(): readonly LocalProjectMeta[] {
    return [...this._localProjectsMeta].sort((a, b) => b.lastModified - a.lastModified);
  }

  /** Whether the open project may be kept on the device. */
  get shouldStoreProjectLocally(): boolean {
    return this.openProject.shouldBeKept;
  }

  /** Whether the changes to the open project are nowhere but in the editor. */
  get isEditingWithoutCopy(): boolean {
    return this.openProject.isWithoutCopy;
  }

  // oxlint-disable-next-line require-yield -- start-up awaits every step as a flow
  init = flow(function* (this: MyProjectsStore) {
    this.loadProjectsFromStorage();
  });

  /** Also after somebody signed in, who has a storage of their own. */
  loadProjectsFromStorage(): void {
    const { storage } = this.rootStore.services;
    this.unwrittenCopies = [];
    this.openProject.forgetLastCopy();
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
  keepOpenProject(): Promise<boolean | undefined> {
    return this.openProject.keep();
  }

  /** For a suggestion that has just been opened: it is kept from the customer's first change on. */
  noteOpenSuggestion(): void {
    this.openProject.noteSuggestion();
  }

  /** For one that has just got another number than the one under which it was kept. */
  keepRenumberedProject(formerId: string): Promise<void> {
    return this.openProject.keepRenumbered(formerId);
  }

  /** For a restart after which nobody may find the project any more. */
  stopKeepingOpenProject(): void {
    this.openProject.stop();
  }

  /** Keeps the documents of the open project, and tells of it as `keepOpenProject` does. */
  storeProjectLocally(segments: Partial<EditorSegments>): Promise<boolean | undefined> {
    return this.openProject.keepDocuments(segments);
  }

  /** Another page may have written a newer copy since, or removed it. */
  isStillKept(projectId: string): boolean {
    this._localProjectsMeta = this.rootStore.services.storage.getLocalProjectsMeta();
    return this._localProjectsMeta.some((meta) => meta.projectId === projectId);
  }

  /** Takes the documents also as text. Rejects when there is no room for them; then the earlier copy stays. */
  async storeCopy(text: string, { project, product, productFamily }: CopiedSegments): Promise<void> {
    const { services, editorStore } = this.rootStore;
    const { storage, analytics } = services;
    const projectId = project.id;
    const lastModified = Date.now();
    const { tarnwellProductId, virtualProductHash, variantId, propositionId } = editorStore;
    const origin = { tarnwellProductId, virtualProductHash, variantId, propositionId };
    const meta = { projectId, name: product?.displayName, lastModified, ...origin };
    const putBack = storage.saveProjectLocally(text, meta);
    const isKnown = this._localProjectsMeta.some((other) => other.projectId === projectId);
    this._localProjectsMeta = isKnown
      ? this._localProjectsMeta.map((other) => (other.projectId === projectId ? meta : other))
      : [...this._localProjectsMeta, meta];
    if (product && productFamily) {
      analytics.projectAddedToMyProjects(productFamily.productType, product.displayName, lastModified);
    }
    log.v('Project stored locally', { projectId });
    await this.awaitWriting({ projectId, putBack });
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

  /** The storage says only now whether it has room. */
  private async awaitWriting(copy: UnwrittenCopy): Promise<void> {
    this.unwrittenCopies = [...this.unwrittenCopies, copy];
    try {
      await this.rootStore.services.storage.flushLocalProject(copy.projectId);
      // The earlier ones are written with it.
      this.unwrittenCopies = this.unwrittenCopies.slice(this.unwrittenCopies.indexOf(copy) + 1);
    } catch (error) {
      // A later one is still being written, and decides for all.
      if (this.unwrittenCopies.at(-1) === copy) this.putBackEarlierCopies();
      throw error;
    }
  }

  private putBackEarlierCopies(): void {
    const { storage, analytics } = this.rootStore.services;
    for (const { putBack } of [...this.unwrittenCopies].reverse()) putBack();
    this.unwrittenCopies = [];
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
