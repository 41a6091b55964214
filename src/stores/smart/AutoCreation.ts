/*
 * Turns synced photos into kept propositions and leads from a pressed notification to an opened
 * one. Start-up loads the configurations, then the stored propositions, and only then watches the
 * photo sync; a finished sync, or deletions that cost a proposition, start a run. A run queues its
 * passes behind the other passes of the process, hands the configurations to the maker one after
 * another and announces one proposition at the end. For the opened proposition the copies selected
 * of each photo are remembered, so that the selection can be resized and changes made by hand
 * still be recognised.
 */
import { compareShallow, flow, makeAutoObservable, observableRef, reaction, when } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { findVariant, type VariantKey } from '@/common/offer/findVariant';
import type { Variant } from '@/common/offer/Variant';
import { readEach } from '@/common/readEach';
import { Utilities } from '@/common/Utilities';
import { wait } from '@/common/wait';
import { router } from '@/platform/router';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import type { AppServices } from '@/services/AppServices';
import { AutoCreationConfig, type AutoCreationConfigJson } from './AutoCreationConfig';
import {
  type AutoCreationProposition,
  type AutoCreationPropositionJson,
  type PropositionPhoto,
} from './AutoCreationProposition';
import { AutoCreationState } from './AutoCreationState';
import { AutoCreationUtil } from './picking/AutoCreationUtil';
import type { CreationPhoto } from './picking/CreationPhoto';
import { KeptPropositions } from './KeptPropositions';
import { type MakerOwner, PropositionMaker } from './PropositionMaker';

/**
 * The slice of the root store that is used here. Whatever is added to this class has to be listed
 * here before it can be reached through rootStore.
 */
export interface AutoCreationOwner extends MakerOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking' | 'localNotifications' | 'analytics'>;
  readonly configStore: { readonly isMainNavigatorReady: boolean };
  readonly photoStore: MakerOwner['photoStore'] & {
    readonly permissions: {
      readonly isFullAccessGranted: boolean;
      readonly isNoneAccessGranted: boolean;
      getPermissions(): Promise<unknown>;
    };
    readonly sync: {
      readonly loadingState: LoadingState;
      readonly syncedPhotos: ReadonlyMap<string, CreationPhoto>;
      readonly deletedIds: { readonly size: number };
      isOnDevice(photoId: string): boolean;
    };
    readonly selection: {
      readonly selectedPhotoIds: readonly string[];
      readonly numberOfSelectedPhotos: number;
      containsPhoto(photoId: string): boolean;
      getPhotoSelectionCount(photoId: string): number;
      accepts(photoId: string): boolean;
      addPhotoToSelection(photoId: string, bump: boolean): unknown;
      decreasePhotoCount(photoId: string): void;
      arrange(photoIds: readonly string[]): void;
    };
  };
  readonly editorStore: {
    readonly isOpeningProject: boolean;
    leaveProject(options: { readonly isAlwaysAsked: boolean }): Promise<boolean>;
    openAutoCreationProposition(proposition: AutoCreationProposition, editorType: EditorType): Promise<unknown>;
  };
  /**
   * Aborting it disposes the reactions set up here and rejects the wait in waitForRun.
   */
  readonly lifetime: AbortSignal;
}

/** In milliseconds: what phones give a background run at best. */
const longestRun = 600_000;

/** In milliseconds. Photos are often deleted many at a time. */
const collectingTime = 250;

/** Of the whole process. A silent message starts a run beside the living app, which would make the same propositions. */
let latestPass: Promise<unknown> = Promise.resolve();

/** Propositions made of the phone's photos, without being asked. */
export class AutoCreation {
  /** In the shop's order. */
  autoCreationConfigs: readonly AutoCreationConfig[] = [];
  fetchConfigLoadingState: LoadingState = LoadingState.DONE;
  updatePhotoSelectionLoadingState: LoadingState = LoadingState.DONE;
  isRunningAutoCreation = false;
  /**
   * Follows the sync state only from the moment init has finished loading; until then it keeps its
   * initial false.
   */
  isStillSyncingPhotos = false;
  /** The one that is being opened. */
  selectedProposition: AutoCreationProposition | null = null;
  /** Of its photos: how many copies of each the app itself has chosen. */
  private readonly proposedCopies = new Map<string, number>();
  private readonly kept = new KeptPropositions(this);
  /** Photos came while a run was on its way. */
  private isRunWanted = false;
  /** Of what is stored. */
  private loading: Promise<void> = Promise.resolve();
  /** The latest one, of a new proposition. */
  private announcement: Promise<void> = Promise.resolve();
  private readonly maker: PropositionMaker;

  constructor(readonly rootStore: AutoCreationOwner) {
    // What the maker passes to this callback is kept at once, so the limits and the processed
    // photos of later steps already take it into account.
    this.maker = new PropositionMaker(rootStore, (proposition) => this.addAutoCreationProposition(proposition));
    // The type argument names the private members, which TypeScript would otherwise not accept as
    // keys. Fields set to false are not tracked by MobX; the two by reference notify when they are
    // replaced, not when something inside them changes. proposedCopies stays observable, since
    // isChoiceUntouched is computed from it.
    makeAutoObservable<this, 'maker' | 'kept' | 'isRunWanted' | 'loading' | 'announcement'>(
      this,
      {
        rootStore: false,
        maker: false,
        kept: false,
        isRunWanted: false,
        loading: false,
        announcement: false,
        autoCreationConfigs: observableRef,
        selectedProposition: observableRef,
      },
      { autoBind: true },
    );
    const { configStore, services, lifetime } = rootStore;
    let stopListening: (() => void) | undefined;
    // Without fireImmediately this acts on a change of readiness only. The former listener is
    // given up before a new one is added, so one press isn't handled twice.
    reaction(
      () => configStore.isMainNavigatorReady,
      (isReady) => {
        stopListening?.();
        stopListening = isReady
          ? services.localNotifications.addNotificationListener((data, isFromColdStart) =>
              this.onLocalNotificationListener(data, isFromColdStart),
            )
          : undefined;
      },
      { signal: lifetime },
    );
  }

  /** In the order of their configurations; within one the newest first. */
  get propositions(): readonly AutoCreationProposition[] {
    // With configurations 7 and 3 in that order, propositions of 3, 7 and 9 come out as 9, 7, 3:
    // an unknown configuration gets -1 and goes first. The sort is stable, which keeps the order
    // of kept.all within a configuration, and works on a copy because sort changes its array.
    const places = new Map(this.autoCreationConfigs.map(({ id }, index) => [id, index]));
    const placeOf = ({ configId }: AutoCreationProposition) => places.get(configId) ?? -1;
    return [...this.kept.all].sort((first, second) => placeOf(first) - placeOf(second));
  }

  get notUsedPropositions(): readonly AutoCreationProposition[] {
    return this.propositions.filter(({ used }) => !used);
  }

  /**
   * The order of the checks matters: unused propositions win over progress, so those already made
   * can be shown while a run goes on.
   */
  get autoCreationState(): AutoCreationState {
    if (!this.rootStore.photoStore.permissions.isFullAccessGranted) return AutoCreationState.PERMISSION;
    if (this.notUsedPropositions.length) return AutoCreationState.PROJECTS;
    if (this.isRunningAutoCreation || this.isStillSyncingPhotos) return AutoCreationState.PROGRESS;
    return AutoCreationState.NOTHING_TO_SHOW;
  }

  /**
   * Loading has to end before the reactions start, because a pass without configurations makes
   * nothing. The first reaction fires immediately since the sync may have finished during the
   * loading, and no change would follow.
   */
  init = flow(function* (this: AutoCreation) {
    const { photoStore, lifetime } = this.rootStore;
    this.loading = this.loadAll();
    yield* wait(this.loading);
    reaction(
      () => photoStore.sync.loadingState,
      (state) => {
        this.isStillSyncingPhotos = state !== LoadingState.DONE;
        if (state === LoadingState.DONE) void this.runAutoCreation();
      },
      { fireImmediately: true, signal: lifetime },
    );
    // Deletions within the delay lead to one check. A run follows only if that check reports a
    // loss.
    reaction(
      () => photoStore.sync.deletedIds.size,
      // The photos that are left may be enough for another one.
      () => void (this.forgetLost() && this.runAutoCreation()),
      { delay: collectingTime, signal: lifetime },
    );
  });

  /** Tells whether they are known now. */
  fetchConfig = flow(function* (this: AutoCreation) {
    const { api, errorTracking } = this.rootStore.services;
    this.fetchConfigLoadingState = LoadingState.LOADING;
    try {
      const response = yield* wait(api.getAutoCreationConfig<{ items?: AutoCreationConfigJson[] }>());
      if (response.ok) {
        this.autoCreationConfigs = readEach(
          response.data?.items,
          (json) => new AutoCreationConfig(json),
          (error) => errorTracking.logError(error),
        );
        // The finally block still runs after this return and ends the loading state.
        return true;
      }
      ErrorHandler.handleApiProblem(response, errorTracking);
    } catch (error) {
      errorTracking.logError(error);
    } finally {
      this.fetchConfigLoadingState = LoadingState.DONE;
    }
    // Both a refused response and a thrown error end up here. Configurations of an earlier,
    // successful call are dropped too.
    this.autoCreationConfigs = [];
    return false;
  });

  loadAutoCreationPropositions(): void {
    this.kept.load();
  }

  /** One run at a time. Photos that come meanwhile are looked at afterwards. */
  runAutoCreation = flow(function* (this: AutoCreation) {
    const { photoStore, services } = this.rootStore;
    // Set before the check below, so that a call that returns early still leaves its request to
    // the loop that is running.
    this.isRunWanted = true;
    if (this.isRunningAutoCreation) return;
    let last: AutoCreationPropositionJson | null = null;
    try {
      // If a new sync begins during a pass, the loop ends with the request still set; the reaction
      // in init calls again once that sync is done.
      while (this.isRunWanted && photoStore.sync.loadingState === LoadingState.DONE) {
        // Cleared before the pass, not after it: photos that arrive during the pass set it again
        // and cause another round.
        this.isRunWanted = false;
        this.isRunningAutoCreation = true;
        // Carries the result of the previous round over, so a second pass that makes nothing
        // doesn't lose the proposition to be announced.
        const before: AutoCreationPropositionJson | null = last;
        const pass: Promise<AutoCreationPropositionJson | null> = latestPass.then(() => this.passAllConfigs(before));
        // The queue holds a promise that never rejects, otherwise one failed pass would keep all
        // later ones from starting. The failure itself still reaches this run through pass.
        latestPass = pass.catch(() => undefined);
        last = yield* wait(pass);
      }
    } catch (error) {
      services.errorTracking.logError(error);
    } finally {
      this.isRunningAutoCreation = false;
      this.maker.photoChunker.clearCache();
    }
    // However many propositions a run made, only the last is announced; a run that made none stays
    // silent.
    if (!last) return;
    this.announcement = services.localNotifications
      .triggerNotificationForNewProposition(
        { ...last, name: last.name ?? '', imageSlots: last.imageSlots ?? [] },
        photoStore.sync.syncedPhotos,
      )
      .catch((error: unknown) => services.errorTracking.logError(error));
  });

  /**
   * Resolves once the run that the start-up began has ended and told of it. Background runs give up their listeners
   * then.
   */
  async waitForRun(): Promise<void> {
    const { permissions } = this.rootStore.photoStore;
    // Asked first, because the flag below is read right after it.
    await permissions.getPermissions();
    // Then there are no photos to wait for.
    if (permissions.isNoneAccessGranted) return;
    const hasEnded = when(() => !this.isStillSyncingPhotos && !this.isRunningAutoCreation, {
      signal: this.rootStore.lifetime,
    });
    // The announcement is read only after the run has ended: runAutoCreation replaces that promise
    // in the same step that clears its running flag, so an earlier read would get the old one. The
    // sleep caps the wait at 600,000 ms, ten minutes.
    await Promise.race([hasEnded.then(() => this.announcement), Utilities.sleep(longestRun)]);
  }

  /**
   * Used propositions count as well. A photo is thus not offered twice to the same configuration,
   * while another configuration may still take it.
   */
  getProcessedPhotoIds(configId: number | string): Set<string> {
    return new Set(this.getPropositionsForConfig(configId).flatMap(({ photos }) => photos.map(({ id }) => id)));
  }

  /**
   * The comparison is strict: an id of '5' doesn't find propositions of configuration 5.
   */
  getPropositionsForConfig(configId: number | string): AutoCreationProposition[] {
    return this.kept.all.filter((proposition) => proposition.configId === configId);
  }

  addAutoCreationProposition(proposition: AutoCreationPropositionJson): AutoCreationPropositionJson {
    this.kept.add(proposition);
    return proposition;
  }

  removeAutoCreationProposition(id: string): void {
    this.kept.remove(id);
  }

  persistPropositions(): void {
    this.kept.write();
  }

  // Opening

  getPropositionById(id: string, onlyNotUsed = false): AutoCreationProposition | undefined {
    return this.propositions.find((proposition) => proposition.id === id && !(onlyNotUsed && proposition.used));
  }

  /** Of the configurations. */
  getVariantByTarnwellProductId(productId: string, key?: VariantKey): Variant | undefined {
    const variants = this.autoCreationConfigs.map(({ variant }) => variant);
    return findVariant(variants, productId, key);
  }

  /** Once its photos are chosen, which then count as the app's own choice. */
  selectProposition(proposition: AutoCreationProposition): void {
    const { selection } = this.rootStore.photoStore;
    this.selectedProposition = proposition;
    // Counts of the previously opened proposition would otherwise remain. A photo selected twice
    // is stored as 2, one that isn't selected with the count the selection gives for it.
    this.proposedCopies.clear();
    for (const { id } of proposition.photos) this.proposedCopies.set(id, selection.getPhotoSelectionCount(id));
  }

  unselectProposition(): void {
    this.selectedProposition = null;
  }

  getSelectedProposition(): AutoCreationProposition | null {
    return this.selectedProposition;
  }

  /** Whether a proposition is open of which nobody has ticked or unticked photos by hand. Those that are gone don't count. */
  get isChoiceUntouched(): boolean {
    const { sync } = this.rootStore.photoStore;
    const photos = this.selectedProposition?.photos;
    // Without an open proposition the result is false; with one whose photos are all gone it is
    // true.
    return photos?.every(({ id }) => !sync.isOnDevice(id) || this.isUntouched(id)) ?? false;
  }

  markPropositionAsUsed(id: string): void {
    // Happens even if the id is unknown, in which case nothing is written.
    this.unselectProposition();
    const proposition = this.getPropositionById(id);
    if (!proposition) return;
    proposition.used = true;
    this.persistPropositions();
  }

  /** Selects or drops photos of the opened proposition until so many are selected. */
  updatePhotoSelection(count: number): void {
    const { errorTracking } = this.rootStore.services;
    const { selection, sync } = this.rootStore.photoStore;
    const proposition = this.selectedProposition;
    if (!proposition) {
      errorTracking.logError(new Error('Cannot update selection when proposition is not selected.'));
      return;
    }
    this.updatePhotoSelectionLoadingState = LoadingState.LOADING;
    try {
      const isUsable = ({ id }: PropositionPhoto) => selection.containsPhoto(id) || selection.accepts(id);
      const photos = proposition.photos.filter((photo) => sync.isOnDevice(photo.id) && isUsable(photo));
      // With 20 selected, a count of 24 gives 4 to add and a count of 18 gives -2, two to drop. At
      // 0 nothing is drawn.
      const missing = count - selection.numberOfSelectedPhotos;
      // When dropping, duplicates are treated like other photos so that they can go too. When
      // adding, they stay in a group of their own as a reserve.
      const { selected, notSelected, duplicated } = this.groupPhotosBySelection(photos, missing < 0);
      // Yields a photo once per selected copy: A selected twice and B once become A, A, B.
      const copyChosen = (photo: PropositionPhoto) =>
        Array.from({ length: selection.getPhotoSelectionCount(photo.id) }, () => photo);
      const copies = selected.flatMap(copyChosen);
      // A function, because the list is needed twice: before the change for comparison and after
      // it for arranging.
      const listInOrder = () => proposition.photos.flatMap(copyChosen).map(({ id }) => id);
      // Must be determined before the selection changes. If someone has reordered it or added
      // other photos, their order is left alone.
      const isInOrder = compareShallow(selection.selectedPhotoIds, listInOrder());
      // Duplicates join only when the others don't suffice: with 4 missing and 3 others they do,
      // with 5 others they don't. If even the larger pool is too small, all of it is taken and the
      // selection stays short of the count.
      const pool = notSelected.length < missing ? [...notSelected, ...duplicated] : notSelected;
      const changed =
        missing < 0
          ? AutoCreationUtil.getRandomUniqueElements(copies, -missing)
          : AutoCreationUtil.getRandomUniqueElements(pool, Math.min(pool.length, missing));
      for (const { id } of changed) {
        // Compared before the change and recorded after it. A photo that was still the app's
        // choice remains so with its new count, and one changed by hand stays marked as such.
        const isUntouched = this.isUntouched(id);
        if (missing > 0) selection.addPhotoToSelection(id, false);
        else selection.decreasePhotoCount(id);
        if (isUntouched) this.proposedCopies.set(id, selection.getPhotoSelectionCount(id));
      }
      // A plain book is filled in this order.
      if (isInOrder) selection.arrange(listInOrder());
      // Works by identity: the drawn photos are the very objects in proposition.photos, so they
      // must not be copied on the way here. A photo that had two copies and lost one remains
      // selected.
      const changedPhotos = new Set(changed);
      proposition.photos = proposition.photos.map((photo) =>
        changedPhotos.has(photo) ? { ...photo, isSelected: selection.containsPhoto(photo.id) } : photo,
      );
    } catch (error) {
      errorTracking.logError(error);
    } finally {
      this.updatePhotoSelectionLoadingState = LoadingState.DONE;
    }
  }

  /**
   * Unless includeDuplicated is set, a duplicate appears only under duplicated, even if it is
   * selected. If it is set, that group is empty and duplicates are sorted by selection like the
   * rest.
   */
  groupPhotosBySelection(photos: readonly PropositionPhoto[], includeDuplicated = false) {
    const { selection } = this.rootStore.photoStore;
    const isDuplicated = (photo: PropositionPhoto) => photo.isDuplicated && !includeDuplicated;
    const others = photos.filter((photo) => !isDuplicated(photo));
    return {
      selected: others.filter(({ id }) => selection.containsPhoto(id)),
      notSelected: others.filter(({ id }) => !selection.containsPhoto(id)),
      duplicated: photos.filter(isDuplicated),
    };
  }

  async onLocalNotificationListener(
    data: { readonly propositionId?: unknown },
    isFromColdStart = false,
  ): Promise<void> {
    const { services, configStore, editorStore } = this.rootStore;
    // Read at the moment of the press; the waiting below doesn't refresh it.
    const { isMainNavigatorReady } = configStore;
    const { propositionId } = data;
    const tags = [AnalyticsEventTag.PUSH_NOTIFICATION_PRESSED, AnalyticsEventTag.SMART];
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Autocreation proposition push pressed', {
      propositionId,
      isFromColdStart,
      isMainNavigatorReady,
    });
    // The app may only just have started, and a background run may have made the proposition.
    await this.loading;
    this.kept.join();
    // A used proposition is not found, so pressing an old notification again opens nothing.
    const proposition = typeof propositionId === 'string' && this.getPropositionById(propositionId, true);
    // Two that open at once would mix.
    if (!isMainNavigatorReady || !proposition || editorStore.isOpeningProject) return;
    // A cold start skips both the question and the way back to the root route.
    if (!isFromColdStart) {
      // Another one may have been pressed during the question.
      if (!(await editorStore.leaveProject({ isAlwaysAsked: true })) || editorStore.isOpeningProject) return;
      router.dismissTo('/');
    }
    void editorStore.openAutoCreationProposition(proposition, EditorType.YOL);
  }

  /**
   * A photo outside the opened proposition has no recorded count and therefore never passes as
   * untouched.
   */
  private isUntouched(photoId: string): boolean {
    return this.rootStore.photoStore.selection.getPhotoSelectionCount(photoId) === this.proposedCopies.get(photoId);
  }

  /**
   * A failed fetch is reported as false instead of being thrown, so those who wait for the loading
   * go on, with no configurations.
   */
  private async loadAll(): Promise<void> {
    // Without the configurations nobody can tell which propositions still hold: they stay stored for the next start.
    if (await this.fetchConfig()) this.loadAutoCreationPropositions();
  }

  private forgetLost(): boolean {
    // With less access photos only seem to be gone.
    return this.rootStore.photoStore.permissions.isFullAccessGranted && this.kept.forgetLost();
  }

  private async passAllConfigs(
    before: AutoCreationPropositionJson | null,
  ): Promise<AutoCreationPropositionJson | null> {
    // Done inside the queued pass, after the passes ahead of it have ended, so that their results
    // can be taken in before anything is counted.
    this.kept.join();
    // Comes before the configurations are visited: a lost proposition would still fill a place
    // under the limit and block its remaining photos.
    this.forgetLost();
    let last = before;
    // One after another, each receiving the latest result, so the proposition that is returned
    // comes from the last configuration that made one.
    for (const config of this.autoCreationConfigs) last = await this.makePropositions(config, last);
    return last;
  }

  private async makePropositions(
    config: AutoCreationConfig,
    last: AutoCreationPropositionJson | null,
  ): Promise<AutoCreationPropositionJson | null> {
    const { photoStore, services } = this.rootStore;
    // Used propositions fill places too: with a limit of 3, two unused and one used end it here.
    if (this.getPropositionsForConfig(config.id).length >= config.generatedProjectsLimit) return last;
    const processed = this.getProcessedPhotoIds(config.id);
    const { sync } = photoStore;
    const candidates = [...sync.syncedPhotos.values()].filter(({ id }) => !processed.has(id) && sync.isOnDevice(id));
    if (!candidates.length) return last;
    try {
      // The await is needed: without it a rejection would bypass this catch and end the whole
      // pass.
      return await (config.recommendationRules
        ? this.maker.advancedAutoCreation(candidates, config, last)
        : this.maker.baseAutoCreation(candidates, config, last));
    } catch (error) {
      // The others may do better.
      services.errorTracking.logError(error, { configId: config.id });
      // Hands on the earlier result, so a failure here doesn't cost the announcement of what was
      // made before.
      return last;
    }
  }
}
