import type { VariantKey } from '@/common/offer/findVariant';
import type { Variant } from '@/common/offer/Variant';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import type { PhotosLimit } from '@/common/PhotosLimit';
import type { Rect } from '@/common/Rect';
import type { SyncedPhotosSource } from '@/editor/kinds/DevicePhoto';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { LocalProject, LocalProjectMeta } from '@/services/storage/records';

/** What the editor asks of the other stores. */
export interface EditorStoreDependencies {
  /** Empty for a guest. Rejects for a signed-in person who gets none. */
  getSessionId(): Promise<string>;
  readonly photoStore: SyncedPhotosSource & {
    readonly selection: {
      readonly selectedPhotoIds: readonly string[];
      /** Nothing comes back when the maximum is reached. Unless told otherwise, the photo is scored before others. */
      accepts(photoId: string): boolean;
      addPhotoToSelection(photoId: string, bump?: boolean): string | undefined;
      unselectPhoto(photoId: string): void;
      dispose(): void;
      getPhotosLimit: () => PhotosLimit;
      set getNumberOfPhotosUsedInPresentation(getter: () => number);
    };
    setupPhotoLimitationsGetter(getter: () => PhotoLimitations): void;
    createVirtualAlbum(id: string, photoIds: readonly string[]): void;
  };
  /** Keeps what the photo analyser has found in a photo. */
  storeImportantBoundingBoxes(photoId: string, boxes: readonly Rect[], orientation: number): void;
  readonly myProjectsStore: {
    storeProjectLocally(segments: Partial<EditorSegments>): void;
    /** Tells whether it is kept, or nothing where it is not to be. */
    keepOpenProject(): Promise<boolean | undefined>;
    noteOpenSuggestion(): void;
    keepRenumberedProject(formerId: string): Promise<void>;
    readonly localProjectsMeta: readonly LocalProjectMeta[];
    getLocalProjectSegments(projectId: string): LocalProject | null;
    removeLocalProject(projectId: string): void;
    removeProjectsAddedToCart(projectIds: readonly string[]): void;
  };
  readonly authStore: { readonly isSignedIn: boolean; forgetTarnwellSessionId(): void };
  readonly cartStore: {
    getOrderByUuid(uuid: string): { readonly id: number } | undefined;
    removeOrder(orderId: number): Promise<unknown>;
    markProjectAsChanged(uuid: string): Promise<unknown>;
  };
  readonly offerStore: {
    readonly offer: object | null;
  };
  readonly smartStore: {
    /** As it is sold today. The id is the editor's; of its variants the one with the key comes first. */
    getVariantByTarnwellProductId(productId: string, key?: VariantKey): Variant | undefined;
    readonly autoCreation: {
      markPropositionAsUsed(id: string): void;
      selectProposition(proposition: { readonly id: string }): void;
    };
  };
}
