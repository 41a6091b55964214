/*
 * Turns the photos selected in the photo store into a finished photobook and loads it into the
 * open editor. createSmartPresentation hands the project's segments and photo descriptions to the
 * bridge, applies the segments that come back, then drops the photos that found no place. If that
 * fails with anything but an HTTP client error, an ordinary project is created and filled instead.
 * The shared state is smartConfiguration: it marks the project as smart, decides whether creation
 * should still run, and becomes null once the ordinary project has taken over.
 */
import { flow, makeAutoObservable, observableRef, runInAction } from 'mobx';
import { EditorMode } from '@/common/EditorMode';
import type { EditorType } from '@/common/EditorType';
import type { PhotosLimit } from '@/common/PhotosLimit';
import { wait } from '@/common/wait';
import type { YolEditorBridge } from '@/editor/bridge/YolEditorBridge';
import type { SyncedPhotosSource } from '@/editor/kinds/DevicePhoto';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { Presentation } from '@/editor/presentation/Presentation';
import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { getSegments, type SegmentsSource } from '@/editor/util/getSegments';
import type { SmartInputPhoto } from '@/engine/smart/build/SmartInputPhoto';
import { t } from '@/i18n/t';
import { isHttpClientError } from '@/platform/http';
import type { AppServices } from '@/services/AppServices';
import { getFailureState } from '@/services/api/getFailureState';
import { ProgressTexts } from './ProgressTexts';
import type { SmartConfiguration } from './SmartConfiguration';

export interface SmartHost extends SegmentsSource {
  readonly services: Pick<AppServices, 'errorTracking'>;
  readonly dependencies: {
    readonly photoStore: SyncedPhotosSource & {
      readonly selection: { readonly selectedPhotoIds: readonly string[]; unselectPhoto(photoId: string): void };
    };
  };
  readonly mode: EditorMode;
  openProjectProgressText: string;
  readonly presentation: Pick<
    Presentation,
    | 'toServerJSON'
    | 'getNumberOfPhotosByUuid'
    | 'autoSetPagesFromInitialPhotoSelection'
    | 'updateSlidesForNewPhotoSelection'
  > | null;
  readonly assets: { toServerJSON(): EditorSegments['assets'] } | null;
  readonly projectPhotos: Pick<ProjectPhotos, 'add' | 'getId' | 'deleteByUuid'>;
  /**
   * fillPlainProject writes to `settings` of this bridge, so it must be the live settings object
   * and not a copy.
   */
  getEditorBridge(options: {
    readonly editorType: EditorType;
  }): Pick<YolEditorBridge, 'recalculateNewPresentationAfterPhotosSelection' | 'settings'>;
  updateFromJSON(segments: EditorSegments): void;
  createNewProject(editorType: EditorType, withoutSession: boolean): Promise<boolean>;
}

type SmartBridge = ReturnType<SmartHost['getEditorBridge']>;

const smartModes: readonly EditorMode[] = [EditorMode.NEW, EditorMode.EDIT_FROM_CROSS_SELLING];

/** The fraction that the engine tells when it starts to build the slides. */
const buildingStarted = 0.33;

/** Has whole photobooks made from the chosen photos. */
export class Smart {
  /** Null for projects that are not made this way. */
  smartConfiguration: SmartConfiguration | null = null;

  constructor(private readonly editorStore: SmartHost) {
    // The two generators stay out of MobX because makeAutoObservable would turn them into flows
    // that return promises, and `yield*` in createSmartPresentation needs plain generators.
    makeAutoObservable<this, 'editorStore' | 'fillSmartProject' | 'fillPlainProject'>(
      this,
      { editorStore: false, smartConfiguration: observableRef, fillSmartProject: false, fillPlainProject: false },
      { autoBind: true },
    );
  }

  get smartPhotosLimit(): PhotosLimit {
    // Both limits are 0 without a configuration, so a max of 0 is no real limit unless isSmartMode
    // is true.
    return { min: this.smartConfiguration?.minPhotos ?? 0, max: this.smartConfiguration?.maxPhotos ?? 0 };
  }

  get isSmartMode(): boolean {
    return this.smartConfiguration !== null;
  }

  get shouldRunSmartCreation(): boolean {
    // Compared with `false` on purpose: without a configuration the left side is undefined, so an
    // ordinary project does not qualify.
    return smartModes.includes(this.editorStore.mode) && this.smartConfiguration?.isAfterSmart === false;
  }

  /**
   * When the engine fails, an ordinary project is filled with the photos instead. False when that could not be created
   * either: `createNewProjectLoadingState` then tells why, and the photos stay chosen.
   */
  readonly createSmartPresentation = flow(function* (this: Smart, editorType: EditorType) {
    const { editorStore } = this;
    const photoIds = [...editorStore.dependencies.photoStore.selection.selectedPhotoIds];
    const texts = new ProgressTexts((text) => runInAction(() => (editorStore.openProjectProgressText = text)));
    // The texts run alongside the work. What start returns is waited for only at the end, so quick
    // work does not cut the texts short.
    const textsWereRead = texts.start(t('editor:smartProgressClustering.text'));
    try {
      const bridge = editorStore.getEditorBridge({ editorType });
      // The spread comes first, so the current smart configuration and assets win over entries of
      // the same name from getSegments.
      const segments = {
        ...getSegments(editorStore),
        smart: this.smartConfiguration?.toServerJSON(),
        assets: editorStore.assets?.toServerJSON(),
      };
      try {
        yield* this.fillSmartProject(bridge, segments, photoIds, texts);
      } catch (error) {
        // Skips the ordinary project: the outer catch marks the configuration as unsuccessful and
        // the caller gets the error.
        if (isHttpClientError(error)) throw error;
        getFailureState(error, editorStore.services.errorTracking);
        // Otherwise only onProgress completes the texts, and an engine that failed may not have
        // got that far.
        texts.complete();
        if (!(yield* this.fillPlainProject(bridge, editorType))) return false;
      }
      yield* wait(textsWereRead);
      return true;
    } catch (error) {
      // Also sets isAfterSmart to false, so shouldRunSmartCreation lets the customer try again.
      // There is nothing to mark if fillPlainProject had already cleared the configuration before
      // its slide update failed.
      this.smartConfiguration?.markAsUnsuccessful();
      throw error;
    } finally {
      texts.stop();
    }
  });

  dispose(): void {
    this.smartConfiguration = null;
  }

  private *fillSmartProject(
    bridge: SmartBridge,
    segments: EditorSegments,
    photoIds: readonly string[],
    texts: ProgressTexts,
  ) {
    const { editorStore } = this;
    const photos = photoIds.map((photoId) => this.describePhoto(photoId));
    const onProgress = (fraction: number) => {
      // The match is exact: 0.33 adds the building text, while any other fraction, even a smaller
      // one, adds the creating text and completes the texts.
      if (fraction === buildingStarted) {
        texts.add(t('editor:smartProgressBuilding.text'));
      } else {
        texts.add(t('editor:smartProgressCreating.text'));
        texts.complete();
      }
    };
    const result = yield* wait(bridge.recalculateNewPresentationAfterPhotosSelection(segments, photos, onProgress));
    editorStore.updateFromJSON(result);
    // Must follow updateFromJSON, because the count of placed copies has to come from the new
    // slides.
    this.dropUnusedPhotos(result.smart?.unusedPhotosId ?? []);
  }

  private describePhoto(photoId: string): SmartInputPhoto {
    const { dependencies, projectPhotos } = this.editorStore;
    const photo = dependencies.photoStore.sync.syncedPhotos.get(photoId);
    // The id from projectPhotos replaces any id in the photo's own JSON. The engine reports unused
    // photos by this id, and dropUnusedPhotos maps it back with getId. A photo that is not synced
    // is sent with only these two fields.
    return { ...photo?.toServerJson(), id: projectPhotos.add(photoId), colorScore: '' };
  }

  private dropUnusedPhotos(uuids: readonly string[]): void {
    const { dependencies, projectPhotos, presentation } = this.editorStore;
    // The photo loses its selection in either case; only its entry in the project depends on
    // whether a copy was placed.
    for (const uuid of uuids) {
      dependencies.photoStore.selection.unselectPhoto(projectPhotos.getId(uuid) ?? '');
      // Of a photo that was chosen twice, one copy may have found a place.
      if (!presentation?.getNumberOfPhotosByUuid(uuid)) projectPhotos.deleteByUuid(uuid);
    }
  }

  private *fillPlainProject({ settings }: SmartBridge, editorType: EditorType) {
    const { editorStore } = this;
    const followedPhotoCount = settings.mobileSetPagesBasedOnPhotosCountMode;
    // Set before the project is created and left on when that succeeds; only a failed creation
    // puts the old value back.
    settings.mobileSetPagesBasedOnPhotosCountMode = true;
    if (!(yield* wait(editorStore.createNewProject(editorType, false)))) {
      // The smart project stays open, and its slides must not be cut before the next try.
      settings.mobileSetPagesBasedOnPhotosCountMode = followedPhotoCount;
      return false;
    }
    // Cleared only now that the new project exists, so a failed creation keeps the smart
    // configuration for another try.
    this.smartConfiguration = null;
    const { presentation } = editorStore;
    presentation?.autoSetPagesFromInitialPhotoSelection();
    if (presentation) yield* wait(presentation.updateSlidesForNewPhotoSelection(false));
    return true;
  }
}
