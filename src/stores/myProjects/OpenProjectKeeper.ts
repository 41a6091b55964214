import { EditorMode } from '@/common/EditorMode';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import { t } from '@/i18n/t';
import { appState } from '@/platform/appState';
import { toast } from '@/platform/toast';
import type { AppServices } from '@/services/AppServices';

interface OpenDocument<Document> {
  toServerJSON(): Document;
}

export interface OpenProjectKeeperOwner {
  readonly services: Pick<AppServices, 'errorTracking'>;
  readonly lifetime: AbortSignal;
  readonly editorStore: {
    readonly mode: EditorMode;
    readonly projectWasRemovedOnServer: boolean;
    readonly tarnwellProductId: string | null;
    readonly virtualProductHash: string | null;
    readonly variantId: number | null;
    readonly propositionId: string | null;
    readonly productFamily: OpenDocument<EditorSegments['productFamily']> | null;
    readonly product: OpenDocument<EditorSegments['product'] | undefined> | null;
    readonly project: ({ readonly id: string } & OpenDocument<EditorSegments['project']>) | null;
    readonly presentation: ({ readonly wasOpened: boolean } & OpenDocument<EditorSegments['presentation']>) | null;
  };
}

export type CopiedSegments = Partial<EditorSegments> & Pick<EditorSegments, 'project'>;

/** Where the copies go. */
interface ProjectCopies {
  readonly projectsAddedToCart: readonly string[];
  /** Rejects when there is no room. */
  storeCopy(text: string, segments: CopiedSegments): Promise<void>;
  isStillKept(projectId: string): boolean;
  removeLocalProject(projectId: string): void;
}

/** The last one that this page has stored: browsers may have the project open in several. */
interface LastCopy {
  readonly projectId: string;
  readonly work: string;
  readonly isWritten: Promise<boolean>;
}

/** In milliseconds. No more editing than that is lost when the app ends without a word. */
const keepingInterval = 20_000;

/** Keeps a copy of the open project on the device: knows when, and whether anything has changed since the last one. */
export class OpenProjectKeeper {
  private isKeeping = true;
  private lastCopy: LastCopy | undefined;
  /** The entry under a number that the project no longer has. It goes once there is one under the new number. */
  private formerEntry: { readonly projectId: string; readonly formerId: string } | undefined;
  /** What the open suggestion was like when it was made. */
  private suggestedWork: string | undefined;
  /** Whether the latest copy found no room. */
  private isPhoneFull = false;
  /** Whose customer has heard so while it is open. */
  private warnedId: string | undefined;

  constructor(
    private readonly owner: OpenProjectKeeperOwner,
    private readonly copies: ProjectCopies,
  ) {
    // There the system may end the app at once.
    const listener = appState.addListener((state) => {
      if (state === 'background') void this.keep();
    });
    const timer = setInterval(() => void this.keep(), keepingInterval);
    owner.lifetime.addEventListener('abort', () => {
      listener.remove();
      clearInterval(timer);
    });
  }

  get shouldBeKept(): boolean {
    const { mode, presentation, project, projectWasRemovedOnServer } = this.owner.editorStore;
    return (
      mode !== EditorMode.EDIT_FROM_CART &&
      presentation?.wasOpened === true &&
      project !== null &&
      !this.copies.projectsAddedToCart.includes(project.id) &&
      !projectWasRemovedOnServer &&
      !(mode === EditorMode.EDIT_FROM_CROSS_SELLING && this.isAsSuggested(project.id))
    );
  }

  /** Whether the changes are nowhere but in the editor. */
  get isWithoutCopy(): boolean {
    const { mode, project } = this.owner.editorStore;
    return project !== null && mode === EditorMode.EDIT_FROM_CART;
  }

  /** From now on, changes to the open suggestion are the customer's. */
  noteSuggestion(): void {
    this.suggestedWork = this.describeOpenProject();
  }

  /** The project as it is now. Tells whether it is kept, or nothing where it is not to be. Never rejects. */
  async keep(): Promise<boolean | undefined> {
    if (!this.isKeeping) return undefined;
    try {
      return this.shouldBeKept ? await this.keepDocuments(this.getDocuments()) : undefined;
    } catch (error) {
      this.owner.services.errorTracking.logError(error, { projectId: this.owner.editorStore.project?.id });
      return false;
    }
  }

  async keepRenumbered(formerId: string): Promise<void> {
    const { project } = this.owner.editorStore;
    if (project) this.formerEntry = { projectId: project.id, formerId };
    await this.keep();
  }

  stop(): void {
    this.isKeeping = false;
  }

  async keepDocuments(segments: Partial<EditorSegments>): Promise<boolean | undefined> {
    const { project } = segments;
    if (!this.shouldBeKept || !project) return undefined;
    const projectId = project.id;
    const text = JSON.stringify(segments);
    const work = describeWork(text, project);
    if (this.lastCopy?.projectId === projectId && this.lastCopy.work === work) {
      // Removed by another page: the customer has deleted or ordered the project.
      return this.copies.isStillKept(projectId) ? this.lastCopy.isWritten : undefined;
    }
    const copy = { projectId, work, isWritten: this.write(text, { ...segments, project }) };
    this.lastCopy = copy;
    const isWritten = await copy.isWritten;
    if (!isWritten && this.lastCopy === copy) this.forgetLastCopy();
    return isWritten;
  }

  /** The next one is stored also when nothing has changed. */
  forgetLastCopy(): void {
    this.lastCopy = undefined;
  }

  /** It can be suggested again, unlike what has been changed in it. */
  private isAsSuggested(projectId: string): boolean {
    if (this.lastCopy?.projectId === projectId) return false;
    return this.suggestedWork === undefined || this.suggestedWork === this.describeOpenProject();
  }

  private describeOpenProject(): string | undefined {
    const documents = this.getDocuments();
    return documents.project && describeWork(JSON.stringify(documents), documents.project);
  }

  private getDocuments(): Partial<EditorSegments> {
    const { productFamily, product, project, presentation } = this.owner.editorStore;
    return {
      productFamily: productFamily?.toServerJSON(),
      product: product?.toServerJSON(),
      project: project?.toServerJSON(),
      presentation: presentation?.toServerJSON(),
    };
  }

  private async write(text: string, segments: CopiedSegments): Promise<boolean> {
    const projectId = segments.project.id;
    try {
      await this.copies.storeCopy(text, segments);
    } catch (error) {
      this.tellOfFullPhone(error, projectId);
      return false;
    }
    this.isPhoneFull = false;
    this.warnedId = undefined;
    this.removeFormerEntry(projectId);
    return true;
  }

  /** Until there is room, every copy fails. One report is enough, and one word to whoever has the project open. */
  private tellOfFullPhone(error: unknown, projectId: string): void {
    if (!this.isPhoneFull) this.owner.services.errorTracking.logError(error, { projectId });
    this.isPhoneFull = true;
    // Whoever has closed it is told in any case, and once more when it is open again.
    const isOpen = this.owner.editorStore.project?.id === projectId;
    if (isOpen && this.warnedId !== projectId) {
      toast.show({ type: 'error', text1: t('editor:projectNotSavedToast.text') });
    }
    this.warnedId = isOpen ? projectId : undefined;
  }

  private removeFormerEntry(projectId: string): void {
    if (this.formerEntry?.projectId !== projectId) return;
    this.copies.removeLocalProject(this.formerEntry.formerId);
    this.formerEntry = undefined;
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
