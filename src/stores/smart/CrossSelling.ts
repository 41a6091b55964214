/*
 * Asks the shop what to recommend for a project in the cart, makes propositions from the project's
 * best photos and keeps them in the storage. There are two lists: `projectPropositions` has what
 * can be shown, while the storage also has those that lack photos just now. `hold` writes both
 * after a change, and loading builds the shown list anew from the stored one. Propositions whose
 * project has left the cart go at the next load.
 */
import { flow, makeAutoObservable, observableRef } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorProductGroupUtil } from '@/common/EditorProductGroupUtil';
import { LoadingState } from '@/common/LoadingState';
import { findVariant } from '@/common/offer/findVariant';
import { Variant } from '@/common/offer/Variant';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { readEach } from '@/common/readEach';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import { type CreationVariantJson, RecommendationType } from './CreationVariant';
import { ProjectProposition, type ProjectPropositionJson } from './ProjectProposition';

export interface CrossSellingOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking' | 'analytics'>;
  readonly photoStore: {
    readonly sync: {
      readonly syncedPhotos: ReadonlyMap<
        string,
        { readonly creationTime: number; readonly analysis?: { readonly score?: number | null } | null }
      >;
      isOnDevice(photoId: string): boolean;
    };
  };
  readonly cartStore: {
    readonly orders: readonly { readonly uuid: string; readonly virtualProductHash: string }[];
    markCrossSellingPageAsVisited(): void;
  };
  readonly smartStore: {
    getVariantByTarnwellProductId(productId: string): Variant | undefined;
    renewVariant(holder: { variant: Variant }): unknown;
  };
}

interface Recommendations {
  readonly options?: readonly CreationVariantJson[];
}

type SyncedPhotos = CrossSellingOwner['photoStore']['sync']['syncedPhotos'];

/** Propositions made of the photos of a project in the cart. */
export class CrossSelling {
  /** The newest first. */
  projectPropositions: readonly ProjectProposition[] = [];
  /**
   * Covers only `generateProposition`; `checkIsSold` reports its progress through the `setState`
   * that it is given.
   */
  generatingPropositionsLoadingState: LoadingState = LoadingState.DONE;

  constructor(readonly rootStore: CrossSellingOwner) {
    // The list is watched by reference, so it has to be replaced as a whole; pushing into it would
    // wake no observer.
    makeAutoObservable(this, { rootStore: false, projectPropositions: observableRef }, { autoBind: true });
  }

  /** `photoIds` are those of the project. */
  generateProposition = flow(function* (
    this: CrossSelling,
    virtualProductHash: string | null,
    photoIds: readonly string[],
    projectId: string,
  ) {
    // Without a hash there is nothing to ask the shop by, and the loading state stays untouched.
    if (!virtualProductHash) return;
    const { api, errorTracking, analytics } = this.rootStore.services;
    this.generatingPropositionsLoadingState = LoadingState.LOADING;
    try {
      const response = yield* wait(api.getCrossSellingRecommendations<Recommendations>(virtualProductHash));
      if (!response.ok) {
        // The list stays as it was, and `finally` still ends the loading.
        ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
        return;
      }
      this.addPropositions(response.data?.options ?? [], photoIds, projectId);
      const tags = [AnalyticsEventTag.SMART, AnalyticsEventTag.CROSS_SELLING];
      // The count includes the propositions that were there before this answer.
      analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Propositions generated', {
        count: this.projectPropositions.length,
      });
    } catch (error) {
      // The order stands; it only has nothing beside it.
      errorTracking.logError(error);
    } finally {
      this.generatingPropositionsLoadingState = LoadingState.DONE;
    }
  });

  /**
   * Tells whether the product can still be ordered. The shop may recommend for an order what its offer lacks; a
   * proposition goes once the shop does neither.
   */
  checkIsSold = flow(function* (
    this: CrossSelling,
    { id, creationVariant, connectedProjectId }: ProjectProposition,
    setState: (state: LoadingState) => void,
  ) {
    const { services, cartStore, smartStore } = this.rootStore;
    const { tarnwellProductId } = creationVariant.variant;
    // A product found in the offer needs no request.
    if (smartStore.getVariantByTarnwellProductId(tarnwellProductId)) return true;
    const order = cartStore.orders.find(({ uuid }) => uuid === connectedProjectId);
    // It has just left the cart, and takes its propositions along.
    if (!order) return false;
    // Only `onSuccess` changes this or the list, so a request that fails answers false but removes
    // nothing.
    let isSold = false;
    yield* runRequest({
      send: () => services.api.getCrossSellingRecommendations<Recommendations>(order.virtualProductHash),
      setState,
      errorTracking: services.errorTracking,
      onSuccess: (data) => {
        const recommended = readEach(data?.options, ({ variant }) => new Variant(variant));
        const variant = findVariant(recommended, tarnwellProductId, creationVariant.variant);
        isSold = variant !== undefined;
        // The new variant goes into the same `creationVariant`, so the proposition's name and
        // price follow without building it anew.
        if (variant) creationVariant.variant = variant;
        else toast.show({ type: 'error', text1: t('editor:openProjectErrorProductWithdrownFromSale.text') });
        // If the product is sold, the filter keeps the whole list and the call serves to store the
        // new variant. If not, this one proposition goes.
        this.hold(this.projectPropositions.filter((proposition) => isSold || proposition.id !== id));
      },
    });
    return isSold;
  });

  /** After every answer about the cart. */
  loadSavedPropositionsAndClearThemFromObsolete(): void {
    const { services, cartStore } = this.rootStore;
    const stored = services.storage.getProjectPropositions() as ProjectPropositionJson[];
    const known = new Map(this.projectPropositions.map((proposition) => [proposition.id, proposition]));
    const projects = new Set(cartStore.orders.map(({ uuid }) => uuid));
    const now = Date.now();
    // These are lost for good: too few photos even in the stored list, expired, or without their
    // project in the cart. Null never expires, and neither does a date that can't be read, as NaN
    // compares false.
    const kept = stored.filter(
      ({ photoIds, creationVariant, expiresAt, connectedProjectId }) =>
        photoIds.length >= creationVariant.imageSlotsNumber &&
        !(expiresAt && new Date(expiresAt).getTime() < now) &&
        projects.has(connectedProjectId),
    );
    const { sync } = this.rootStore.photoStore;
    // What was deleted from the device since would leave gaps. With less access photos only seem to be gone.
    const shown = kept
      .map((json) => ({ ...json, photoIds: json.photoIds.filter((id) => sync.isOnDevice(id)) }))
      .filter(({ photoIds, creationVariant }) => photoIds.length >= creationVariant.imageSlotsNumber)
      // Those on the screen stay the same objects, with their measured pictures.
      .map((json) => {
        // A proposition is built anew when it is new here or the number of its photos has changed.
        // If it showed 3 of 4 photos and the fourth is back, 3 differs from 4 and `restore` makes
        // one with all four.
        const former = known.get(json.id);
        return former?.photoIds.length === json.photoIds.length ? former : this.restore(json);
      });
    // The same objects in the same order leave the list alone, so nothing is drawn again after a
    // cart answer that changed nothing.
    const isSame =
      shown.length === known.size &&
      shown.every((proposition, index) => this.projectPropositions[index] === proposition);
    if (!isSame) this.projectPropositions = shown;
    // Writes `kept`, not `shown`: the stored entries need all their photo ids, or hidden photos
    // couldn't come back.
    if (kept.length !== stored.length) services.storage.updateProjectPropositions(kept);
  }

  /**
   * Keeps the stored id and expiry, so restoring doesn't prolong the lifetime. `renewVariant` gets
   * the holder, not the variant, so that it can put another one in its place.
   */
  private restore(json: ProjectPropositionJson): ProjectProposition {
    const proposition = ProjectProposition.fromServerJSON(json);
    this.rootStore.smartStore.renewVariant(proposition.creationVariant);
    return proposition;
  }

  /**
   * `hold` still finds this id in the old list and therefore drops it from the storage too.
   */
  removeProjectFromPropositions(propositionId: string): void {
    this.hold(this.projectPropositions.filter(({ id }) => id !== propositionId));
    this.rootStore.cartStore.markCrossSellingPageAsVisited();
  }

  /** `photoIds` begin with the best. */
  choosePhotosForProposition(photoIds: readonly string[], template: CreationVariantJson): string[] {
    const isPhotobook =
      EditorProductGroupUtil.mapProductGroup(template.variant.productGroup) === OfferProductGroup.PHOTOBOOK;
    const isSmartBook = isPhotobook && template.type === RecommendationType.SMART;
    // A smart photobook takes up to twice its minimum: for 20 slots up to 40 photos, and with only
    // 25 at hand all 25.
    const count = template.imageSlotsNumber * (isSmartBook ? 2 : 1);
    // The cut comes before the sorting, or the oldest photos would win instead of the best.
    // `slice` also makes a copy, so the caller's order by score is intact for the next template.
    return photoIds.slice(0, count).sort((first, second) => this.sortByCreationTime(first, second));
  }

  /**
   * A photo that isn't among the synced ones counts as time 0 and comes before those with later
   * times.
   */
  sortByCreationTime(first: string, second: string): number {
    const { syncedPhotos } = this.rootStore.photoStore.sync;
    const timeOf = (id: string) => syncedPhotos.get(id)?.creationTime ?? 0;
    return timeOf(first) - timeOf(second);
  }

  private addPropositions(
    templates: readonly CreationVariantJson[],
    projectPhotoIds: readonly string[],
    projectId: string,
  ): void {
    const { sync } = this.rootStore.photoStore;
    const scoreOf = getScore(sync.syncedPhotos);
    // One that was deleted from the device since would leave a gap in the picture and in the product.
    const photoIds = projectPhotoIds.filter((id) => sync.isOnDevice(id));
    // Sorts the filtered copy, not the project's own list. Photos with equal scores keep the
    // project's order.
    photoIds.sort((first, second) => scoreOf(second) - scoreOf(first));
    // Templates that ask for more photos than are left are skipped: with 3 photos one for 2 passes
    // and one for 4 doesn't. An empty entry compares as undefined and drops out as well.
    const made = readEach(
      templates.filter((template) => template?.imageSlotsNumber <= photoIds.length),
      (template) => new ProjectProposition(template, this.choosePhotosForProposition(photoIds, template), projectId),
    );
    // Reversed, the last template of the answer stands first. An answer without templates writes
    // nothing.
    if (templates.length) this.hold([...made.reverse(), ...this.projectPropositions]);
  }

  /** Stored with all their photos, and beside those that lack too many just now: hidden photos come back. */
  private hold(propositions: readonly ProjectProposition[]): void {
    const { storage } = this.rootStore.services;
    // Read afresh, as the stored entries may have more photo ids than the objects on the screen.
    const stored = new Map(
      (storage.getProjectPropositions() as ProjectPropositionJson[]).map((json) => [json.id, json]),
    );
    const plain = propositions.map((proposition) => {
      // The stored ids win over the shown ones: if 4 are stored and 3 shown, 4 are written back. A
      // new proposition isn't stored yet and gives its own.
      const { photoIds } = stored.get(proposition.id) ?? proposition;
      return { ...proposition.toServerJSON(), photoIds };
    });
    // Has to run after `plain` has read the stored ids and before the list is replaced. What the
    // old list showed is deleted here, so the rest are the hidden ones; otherwise a proposition
    // just removed would be written back as one of them.
    for (const { id } of this.projectPropositions) stored.delete(id);
    this.projectPropositions = propositions;
    storage.updateProjectPropositions([...plain, ...stored.values()]);
  }
}

/**
 * A photo without an analysis or a score counts as 0.
 */
const getScore = (photos: SyncedPhotos) => (id: string) => photos.get(id)?.analysis?.score || 0;
