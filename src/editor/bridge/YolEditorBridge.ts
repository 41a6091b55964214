import { makeObservable, observableRef, runInAction } from 'mobx';
import { EditorType } from '@/common/EditorType';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import type { HttpYolEditorApi } from '@/editor/api/HttpYolEditorApi';
import type { CalendarCalculatedData } from '@/editor/kinds/CalendarCalculatedData';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { Thumbnail } from '@/editor/kinds/Thumbnail';
import { notBuilt } from '@/editor/util/notBuilt';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { CompData } from '@/engine/model/document/CompData';
import type { VarnelSettings } from '@/engine/settings/VarnelSettings';
import type { SmartInputPhoto } from '@/engine/smart/build/SmartInputPhoto';
import type { LocalProject } from '@/services/storage/records';
import type { EditorBridgeDependencies, setUpEngine } from './setUpEngine';

export type Engine = ReturnType<typeof setUpEngine>;

type ProductSegments = Pick<EditorSegments, 'product' | 'productFamily'>;

/** The editor's way to the document engine and to the editor back end. */
export class YolEditorBridge {
  readonly type = EditorType.YOL;
  /** Null until the engine is set up. */
  engine: Engine | null = null;
  private starting: Promise<Engine> | null = null;

  constructor(private readonly dependencies: EditorBridgeDependencies) {
    makeObservable(this, { engine: observableRef });
  }

  /**
   * Sets the engine up, once. Its code is an eighth of the app's and no part of the first screen, so it is loaded only
   * now: whoever needs the engine waits for this first. After a failed load the next call tries again.
   */
  init(): Promise<Engine> {
    this.starting ??= this.start().catch((error: unknown) => {
      this.starting = null;
      throw error;
    });
    return this.starting;
  }

  private async start(): Promise<Engine> {
    const module = await import('./setUpEngine');
    const engine = module.setUpEngine(this.dependencies);
    runInAction(() => {
      this.engine = engine;
    });
    return engine;
  }

  /** The engine's settings for the open project. Only once the engine is set up. */
  get settings(): VarnelSettings {
    return notBuilt();
  }

  /** Between two projects. */
  clearEditorData(): void {
    notBuilt();
  }

  getTarnwellAppConfigRequest(): ReturnType<HttpYolEditorApi['getTarnwellAppConfig']> {
    return notBuilt();
  }

  async getConfigurationOptionsForNewProject(productId: string, familyId: string): Promise<ProductSegments> {
    return notBuilt(productId, familyId);
  }

  async createNewProjectAndPresentation(segments: ProductSegments, withoutSession: boolean): Promise<EditorSegments> {
    return notBuilt(segments, withoutSession);
  }

  /** Tells its progress as a fraction. */
  async recalculateNewPresentationAfterPhotosSelection(
    segments: EditorSegments,
    photos: readonly SmartInputPhoto[],
    onProgress: (fraction: number) => void,
  ): Promise<EditorSegments> {
    return notBuilt(segments, photos, onProgress);
  }

  async saveProjectAndPresentation(segments: EditorSegments, thumbnail: Thumbnail | null): Promise<void> {
    notBuilt(segments, thumbnail);
  }

  async openProjectAndPresentationFromCloud(projectId: string): Promise<EditorSegments> {
    return notBuilt(projectId);
  }

  async openProjectAndPresentation(segments: LocalProject): Promise<EditorSegments> {
    return notBuilt(segments);
  }

  /** False only when the back end says that the project is gone; every other failure is thrown. */
  async checkIfProjectExists(projectId: string): Promise<boolean> {
    return notBuilt(projectId);
  }

  async uploadPhotoToCloud(projectId: string, photo: unknown, options: { readonly overwrite: boolean }): Promise<void> {
    notBuilt(projectId, photo, options);
  }

  async getPhotosFromCloudForProject(projectId: string): Promise<readonly unknown[]> {
    return notBuilt(projectId);
  }

  async getAllUsedPhotosForProject(projectId: string): Promise<readonly SelectedPhotoEntry[]> {
    return notBuilt(projectId);
  }

  async setSelectedValueForSlidesAndReloadPresentation(
    segments: EditorSegments,
    slideIds: readonly string[],
    attributeId: string,
    valueId: string,
  ): Promise<EditorSegments> {
    return notBuilt(segments, slideIds, attributeId, valueId);
  }

  async setSelectedValueForProjectAndReloadPresentation(
    segments: EditorSegments,
    attributeId: string,
    valueId: string,
  ): Promise<EditorSegments> {
    return notBuilt(segments, attributeId, valueId);
  }

  /** `layoutJson` is the layout's document as text. */
  async setLayoutForSlide(
    segments: EditorSegments,
    slideId: string,
    layoutJson: string,
    layoutId: string,
    tagId: string,
    part: WorkspacePart,
    onRemoveComponent: (component: CompData) => void,
  ): Promise<EditorSegments> {
    return notBuilt(segments, slideId, layoutJson, layoutId, tagId, part, onRemoveComponent);
  }

  calculateCalendarElementsForSlide(
    segments: EditorSegments,
    slideIndex: number,
    widthPx: number,
    heightPx: number,
    componentId: string,
  ): CalendarCalculatedData {
    return notBuilt(segments, slideIndex, widthPx, heightPx, componentId);
  }

  /** As the back end gives them. */
  async getInstanceConfiguration(projectId: string): Promise<Partial<PhotoLimitations>> {
    return notBuilt(projectId);
  }
}
