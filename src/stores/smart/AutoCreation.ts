import { flow, makeAutoObservable, observableRef, observableShallow, reaction, when } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { Variant } from '@/common/offer/Variant';
import { Utilities } from '@/common/Utilities';
import { wait } from '@/common/wait';
import { NavigationPromises } from '@/platform/navigationPromises';
import { type Href, router } from '@/platform/router';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import type { AppServices } from '@/services/AppServices';
import { AutoCreationConfig, type AutoCreationConfigJson } from './AutoCreationConfig';
import {
  AutoCreationProposition,
  type AutoCreationPropositionJson,
  type PropositionPhoto,
} from './AutoCreationProposition';
import { AutoCreationState } from './AutoCreationState';
import { AutoCreationUtil } from './AutoCreationUtil';
import { AutoCreationValidation } from './AutoCreationValidation';
import type { CreationPhoto } from './CreationPhoto';
import { type MakerOwner, PropositionMaker } from './PropositionMaker';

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
    };
    readonly selection: {
      readonly numberOfSelectedPhotos: number;
      containsPhoto(photoId: string): boolean;
      addPhotoToSelection(photoId: string, bump: boolean): unknown;
      unselectPhoto(photoId: string): void;
    };
  };
  readonly editorStore: {
    readonly isEditorMounted: boolean;
    openAutoCreationProposition(proposition: AutoCreationProposition, editorType: EditorType): Promise<unknown>;
  };
  readonly lifetime: AbortSignal;
}

/** In milliseconds: what phones give a background run at best. */
const longestRun = 600_000;

/** Of the whole process. A silent message starts a run beside the living app, which would make the same propositions. */
let latestPass: Promise<unknown> = Promise.resolve();

/** Propositions made of the phone's photos, without being asked. */
export class AutoCreation {
  /** In the shop's order. */
  autoCreationConfigs: readonly AutoCreationConfig[] = [];
  fetchConfigLoadingState: LoadingState = LoadingState.DONE;
  updatePhotoSelectionLoadingState: LoadingState = LoadingState.DONE;
  isRunningAutoCreation = false;
  isStillSyncingPhotos = false;
  /** The one that is being opened. */
  selectedProposition: AutoCreationProposition | null = null;
  /** The newest first, also those that are used up. */
  private _propositions: AutoCreationProposition[] = [];
  /** Photos came while a run was on its way. */
  private isRunWanted = false;
  private readonly removedIds = new Set<string>();
  private readonly maker: PropositionMaker;

  constructor(readonly rootStore: AutoCreationOwner) {
    this.maker = new PropositionMaker(rootStore, (proposition) => this.addAutoCreationProposition(proposition));
    makeAutoObservable<this, 'maker' | 'removedIds' | 'isRunWanted' | '_propositions'>(
      this,
      {
        rootStore: false,
        maker: false,
        removedIds: false,
        isRunWanted: false,
        autoCreationConfigs: observableRef,
        selectedProposition: observableRef,
        _propositions: observableShallow,
      },
      { autoBind: true },
    );
    const { configStore, services, lifetime } = rootStore;
    let stopListening: (() => void) | undefined;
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
    const places = new Map(this.autoCreationConfigs.map(({ id }, index) => [id, index]));
    const placeOf = ({ configId }: AutoCreationProposition) => places.get(configId) ?? -1;
    return [...this._propositions].sort((first, second) => placeOf(first) - placeOf(second));
  }

  get notUsedPropositions(): readonly AutoCreationProposition[] {
    return this.propositions.filter(({ used }) => !used);
  }

  get autoCreationState(): AutoCreationState {
    if (!this.rootStore.photoStore.permissions.isFullAccessGranted) return AutoCreationState.PERMISSION;
    if (this.notUsedPropositions.length) return AutoCreationState.PROJECTS;
    if (this.isRunningAutoCreation || this.isStillSyncingPhotos) return AutoCreationState.PROGRESS;
    return AutoCreationState.NOTHING_TO_SHOW;
  }

  init = flow(function* (this: AutoCreation) {
    const { photoStore, lifetime } = this.rootStore;
    // Without the configurations nobody can tell which propositions still hold: they stay stored for the next start.
    if (yield* wait(this.fetchConfig())) this.loadAutoCreationPropositions();
    reaction(
      () => photoStore.sync.loadingState,
      (state) => {
        this.isStillSyncingPhotos = state !== LoadingState.DONE;
        if (state === LoadingState.DONE) void this.runAutoCreation();
      },
      { fireImmediately: true, signal: lifetime },
    );
  });

  /** Tells whether they are known now. */
  fetchConfig = flow(function* (this: AutoCreation) {
    const { api, errorTracking } = this.rootStore.services;
    this.fetchConfigLoadingState = LoadingState.LOADING;
    try {
      const response = yield* wait(api.getAutoCreationConfig<{ items?: AutoCreationConfigJson[] }>());
      if (response.ok) {
        this.autoCreationConfigs = (response.data?.items ?? []).map((json) => new AutoCreationConfig(json));
        return true;
      }
      ErrorHandler.handleApiProblem(response, errorTracking);
    } catch (error) {
      errorTracking.logError(error);
    } finally {
      this.fetchConfigLoadingState = LoadingState.DONE;
    }
    this.autoCreationConfigs = [];
    return false;
  });

  loadAutoCreationPropositions(): void {
    const { photoStore, services } = this.rootStore;
    const stored = services.storage.getAutoCreationPropositions() as AutoCreationPropositionJson[];
    const present = { syncedPhotos: photoStore.sync.syncedPhotos, autoCreationConfigs: this.autoCreationConfigs };
    const kept = stored.filter((proposition) => AutoCreationValidation.validateProposition(proposition, present));
    this._propositions = [];
    for (const json of kept) {
      const config = this.autoCreationConfigs.find(({ id }) => id === json.configId);
      this.takeOver({ ...json, product: config?.product ?? json.product });
    }
    for (const proposition of stored) if (!kept.includes(proposition)) this.removedIds.add(proposition.id);
    if (this._propositions.length < stored.length) this.persistPropositions();
  }

  /** One run at a time. Photos that come meanwhile are looked at afterwards. */
  runAutoCreation = flow(function* (this: AutoCreation) {
    const { photoStore, services } = this.rootStore;
    this.isRunWanted = true;
    if (this.isRunningAutoCreation) return;
    let last: AutoCreationPropositionJson | null = null;
    try {
      while (this.isRunWanted && photoStore.sync.loadingState === LoadingState.DONE) {
        this.isRunWanted = false;
        this.isRunningAutoCreation = true;
        const before = last;
        const pass = latestPass.then(() => this.passAllConfigs(before));
        latestPass = pass.catch(() => undefined);
        last = yield* wait(pass);
      }
    } finally {
      this.isRunningAutoCreation = false;
      this.maker.photoChunker.clearCache();
    }
    if (!last) return;
    services.localNotifications
      .triggerNotificationForNewProposition(
        { ...last, name: last.name ?? '', imageSlots: last.imageSlots ?? [] },
        photoStore.sync.syncedPhotos,
      )
      .catch((error: unknown) => services.errorTracking.logError(error));
  });

  /** Resolves once the run that the start-up began has ended. Background runs give up their listeners then. */
  async waitForRun(): Promise<void> {
    const { permissions } = this.rootStore.photoStore;
    await permissions.getPermissions();
    // Then there are no photos to wait for.
    if (permissions.isNoneAccessGranted) return;
    const hasEnded = when(() => !this.isStillSyncingPhotos && !this.isRunningAutoCreation, {
      signal: this.rootStore.lifetime,
    });
    await Promise.race([hasEnded, Utilities.sleep(longestRun)]);
  }

  getProcessedPhotoIds(configId: number | string): Set<string> {
    return new Set(this.getPropositionsForConfig(configId).flatMap(({ photos }) => photos.map(({ id }) => id)));
  }

  getPropositionsForConfig(configId: number | string): AutoCreationProposition[] {
    return this._propositions.filter((proposition) => proposition.configId === configId);
  }

  addAutoCreationProposition(proposition: AutoCreationPropositionJson): AutoCreationPropositionJson {
    this._propositions.unshift(new AutoCreationProposition(proposition));
    this.persistPropositions();
    return proposition;
  }

  removeAutoCreationProposition(id: string): void {
    const index = this._propositions.findIndex((proposition) => proposition.id === id);
    if (index < 0) return;
    this._propositions.splice(index, 1);
    this.removedIds.add(id);
    this.persistPropositions();
  }

  /** Every change writes the whole list, so it first takes over what others have written since. */
  persistPropositions(): void {
    const { storage } = this.rootStore.services;
    const others = this.joinStoredPropositions();
    storage.updateAutoCreationPropositions([
      ...this._propositions.map((proposition) => proposition.toServerJSON()),
      ...others,
    ]);
  }

  // Opening

  getPropositionById(id: string, onlyNotUsed = false): AutoCreationProposition | undefined {
    return this.propositions.find((proposition) => proposition.id === id && !(onlyNotUsed && proposition.used));
  }

  /** Of the configurations. The id is the editor's. */
  getVariantByTarnwellProductId(productId: string): Variant | undefined {
    return this.autoCreationConfigs.find(({ variant }) => variant.tarnwellProductId === productId)?.variant;
  }

  selectProposition(proposition: AutoCreationProposition): void {
    this.selectedProposition = proposition;
  }

  unselectProposition(): void {
    this.selectedProposition = null;
  }

  getSelectedProposition(): AutoCreationProposition | null {
    return this.selectedProposition;
  }

  markPropositionAsUsed(id: string): void {
    this.unselectProposition();
    const proposition = this.getPropositionById(id);
    if (!proposition) return;
    proposition.used = true;
    this.persistPropositions();
  }

  /** Selects or drops photos of the opened proposition until so many are selected. */
  updatePhotoSelection(count: number): void {
    const { errorTracking } = this.rootStore.services;
    const { selection } = this.rootStore.photoStore;
    if (!this.selectedProposition) {
      errorTracking.logError(new Error('Cannot update selection when proposition is not selected.'));
      return;
    }
    this.updatePhotoSelectionLoadingState = LoadingState.LOADING;
    try {
      const { selected, notSelected, duplicated } = this.groupPhotosBySelection(this.selectedProposition.photos);
      const missing = count - selection.numberOfSelectedPhotos;
      const pool = notSelected.length < missing ? [...notSelected, ...duplicated] : notSelected;
      const changed =
        missing < 0
          ? AutoCreationUtil.getRandomUniqueElements(selected, -missing)
          : AutoCreationUtil.getRandomUniqueElements(pool, Math.min(pool.length, missing));
      for (const photo of changed) {
        photo.isSelected = missing > 0;
        if (photo.isSelected) selection.addPhotoToSelection(photo.id, false);
        else selection.unselectPhoto(photo.id);
      }
    } catch (error) {
      errorTracking.logError(error);
    } finally {
      this.updatePhotoSelectionLoadingState = LoadingState.DONE;
    }
  }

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
    const { isMainNavigatorReady } = configStore;
    const { propositionId } = data;
    const tags = [AnalyticsEventTag.PUSH_NOTIFICATION_PRESSED, AnalyticsEventTag.SMART];
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Autocreation proposition push pressed', {
      propositionId,
      isFromColdStart,
      isMainNavigatorReady,
    });
    this.joinStoredPropositions();
    const proposition = typeof propositionId === 'string' && this.getPropositionById(propositionId, true);
    if (!isMainNavigatorReady || !proposition) return;
    if (!isFromColdStart && !(await leaveScreens(editorStore.isEditorMounted))) return;
    this.selectProposition(proposition);
    void editorStore.openAutoCreationProposition(proposition, EditorType.YOL);
  }

  /**
   * A background run, another page or the account that signed in may have propositions that this list lacks. Answers
   * those that can't be shown now; they stay stored.
   */
  private joinStoredPropositions(): AutoCreationPropositionJson[] {
    const { photoStore, services } = this.rootStore;
    const present = { syncedPhotos: photoStore.sync.syncedPhotos, autoCreationConfigs: this.autoCreationConfigs };
    const known = new Map(this._propositions.map((proposition) => [proposition.id, proposition]));
    const others: AutoCreationPropositionJson[] = [];
    for (const json of services.storage.getAutoCreationPropositions() as AutoCreationPropositionJson[]) {
      const proposition = known.get(json.id);
      if (proposition) proposition.used ||= json.used;
      else if (this.removedIds.has(json.id)) continue;
      else if (AutoCreationValidation.validateProposition(json, present)) {
        this.takeOver(json);
      } else others.push(json);
    }
    return others;
  }

  /**
   * A guest who has signed out gets the same photos proposed again; at the next sign-in both lists are joined. Then one
   * of the two is enough, and a project made of either counts.
   */
  private takeOver(json: AutoCreationPropositionJson): void {
    const twin = this._propositions.find((proposition) => haveSamePhotos(proposition, json));
    if (twin) {
      twin.used ||= json.used;
      this.removedIds.add(json.id);
    } else this._propositions.push(new AutoCreationProposition(json));
  }

  private async passAllConfigs(
    before: AutoCreationPropositionJson | null,
  ): Promise<AutoCreationPropositionJson | null> {
    this.joinStoredPropositions();
    let last = before;
    for (const config of this.autoCreationConfigs) last = await this.makePropositions(config, last);
    return last;
  }

  private async makePropositions(
    config: AutoCreationConfig,
    last: AutoCreationPropositionJson | null,
  ): Promise<AutoCreationPropositionJson | null> {
    const { photoStore, services } = this.rootStore;
    if (this.getPropositionsForConfig(config.id).length >= config.generatedProjectsLimit) return last;
    const processed = this.getProcessedPhotoIds(config.id);
    const candidates = [...photoStore.sync.syncedPhotos.values()].filter(({ id }) => !processed.has(id));
    if (!candidates.length) return last;
    try {
      return await (config.recommendationRules
        ? this.maker.advancedAutoCreation(candidates, config, last)
        : this.maker.baseAutoCreation(candidates, config, last));
    } catch (error) {
      // The others may do better.
      services.errorTracking.logError(error, { configId: config.id });
      return last;
    }
  }
}

type PhotosForConfig = Pick<AutoCreationPropositionJson, 'configId' | 'photos'>;

const haveSamePhotos = (one: PhotosForConfig, other: PhotosForConfig): boolean =>
  one.configId === other.configId &&
  one.photos.length === other.photos.length &&
  one.photos.every(({ id }, index) => id === other.photos[index]!.id);

/** Tells whether the person lets go of what is open. */
async function leaveScreens(isEditorOpen: boolean): Promise<boolean> {
  if (!isEditorOpen) {
    router.dismissTo('/');
    return true;
  }
  const question = '/editor/close-editor-confirmation' as Href;
  if (!(await NavigationPromises.navigateWithPromise('confirmEditorUnmount', question))) return false;
  await NavigationPromises.navigateWithPromise('editorUnmount', '/');
  return true;
}
