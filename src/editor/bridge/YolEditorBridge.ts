import { makeObservable, observableRef, runInAction } from 'mobx';
import { EditorType } from '@/common/EditorType';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import { startLongPatience, waitWithPatience } from '@/common/waitWithPatience';
import { HttpYolEditorApi } from '@/editor/api/HttpYolEditorApi';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { replaceOutdatedPage } from '@/platform/fetchedParts';
import { isHttpClientError } from '@/platform/http';
import type { EditorBridgeDependencies } from './EditorBridgeDependencies';
import type { EngineOperations } from './EngineOperations';

type EngineSide = typeof import('./engineSide');

export type Engine = Awaited<ReturnType<EngineSide['setUpEngine']>>;

interface Loaded {
  readonly viewModels: Pick<EngineSide, 'Assets' | 'Presentation' | 'Product' | 'ProductFamily' | 'Project'>;
  readonly operations: EngineOperations;
}

/** The editor's way to the document engine and to the editor back end. */
export class YolEditorBridge {
  readonly type = EditorType.YOL;
  /** Null until the engine is set up. */
  engine: Engine | null = null;
  readonly editorApi: HttpYolEditorApi;
  private starting: Promise<Engine> | null = null;
  private loaded: Loaded | null = null;

  constructor(private readonly dependencies: EditorBridgeDependencies) {
    this.editorApi = new HttpYolEditorApi(
      (response) => dependencies.analyticsApiCallEventLogger(response),
      dependencies,
    );
    YolEditorEventLogger.init();
    makeObservable(this, { engine: observableRef });
  }

  /**
   * Sets the engine up, once. Its code is an eighth of the app's and no part of the first screen, so it is loaded only
   * now. All that needs the engine waits for this by itself. After a failed load the next call tries again.
   */
  init(): Promise<Engine> {
    this.starting ??= this.start().catch((error: unknown) => {
      this.starting = null;
      throw error;
    });
    return this.starting;
  }

  private async start(): Promise<Engine> {
    const engineSide = await import('./engineSide');
    const operations = new engineSide.EngineOperations(this.editorApi, this.dependencies);
    const engine = await engineSide.setUpEngine(this.dependencies);
    this.loaded = { viewModels: engineSide, operations };
    runInAction(() => {
      this.engine = engine;
    });
    return engine;
  }

  /** The classes of the open project's view models. They are there once any document is. */
  get viewModels(): Loaded['viewModels'] {
    return this.requireLoaded().viewModels;
  }

  /** The engine's settings for the open project. */
  get settings(): VarnelSettings {
    return this.requireLoaded().operations.settings;
  }

  /** Between two projects. */
  clearEditorData(): void {
    this.loaded?.operations.clearEditorData();
  }

  getTarnwellAppConfigRequest(): ReturnType<HttpYolEditorApi['getTarnwellAppConfig']> {
    return this.editorApi.getTarnwellAppConfig();
  }

  /**
   * False only when the back end says that the project is gone, and nothing when it doesn't answer; every other failure
   * is thrown.
   */
  async checkIfProjectExists(projectId: string): Promise<boolean | undefined> {
    const sessionId = await this.dependencies.getSessionId();
    try {
      const answer = await waitWithPatience(this.editorApi.getProject(projectId, sessionId), startLongPatience());
      if (!answer) return undefined;
      // Taken for a missing project, an empty answer would cost the customer the order or the copy on the device.
      if (!answer.data) throw new Error('The editor back end has answered without the project');
      return true;
    } catch (error) {
      if (isHttpClientError<{ id?: unknown } | null>(error)) {
        const { status, data } = error.response ?? {};
        if (status === 404 && data?.id === 'not_found') return false;
      }
      throw error;
    }
  }

  /** As the back end gives them. */
  async getInstanceConfiguration(projectId: string): Promise<Partial<PhotoLimitations>> {
    const { data: project } = await this.editorApi.getProject(projectId, await this.dependencies.getSessionId());
    const { data: family } = await this.editorApi.getProductFamily(String(project?.productFamilyId));
    const { photoMaxSizeMpix, photoMaxSizeMB, photoLongEdgeMax } = (family ?? {}) as Partial<PhotoLimitations>;
    return { photoMaxSizeMpix, photoMaxSizeMB, photoLongEdgeMax };
  }

  // The engine's part

  readonly getConfigurationOptionsForNewProject = this.whenLoaded('getConfigurationOptionsForNewProject', true);
  readonly openProjectAndPresentationFromCloud = this.whenLoaded('openProjectAndPresentationFromCloud', true);
  readonly openProjectAndPresentation = this.whenLoaded('openProjectAndPresentation', true);
  readonly createNewProjectAndPresentation = this.whenLoaded('createNewProjectAndPresentation');
  readonly recalculateNewPresentationAfterPhotosSelection = this.whenLoaded(
    'recalculateNewPresentationAfterPhotosSelection',
  );
  readonly saveProjectAndPresentation = this.whenLoaded('saveProjectAndPresentation');
  readonly createProjectId = this.whenLoaded('createProjectId');
  readonly uploadPhotoToCloud = this.whenLoaded('uploadPhotoToCloud');
  readonly getPhotosFromCloudForProject = this.whenLoaded('getPhotosFromCloudForProject');
  readonly getAllUsedPhotosForProject = this.whenLoaded('getAllUsedPhotosForProject');
  readonly setSelectedValueForSlidesAndReloadPresentation = this.whenLoaded(
    'setSelectedValueForSlidesAndReloadPresentation',
  );
  readonly setSelectedValueForProjectAndReloadPresentation = this.whenLoaded(
    'setSelectedValueForProjectAndReloadPresentation',
  );
  readonly setLayoutForSlide = this.whenLoaded('setLayoutForSlide');

  readonly calculateCalendarElementsForSlide: EngineOperations['calculateCalendarElementsForSlide'] = (...request) =>
    this.requireLoaded().operations.calculateCalendarElementsForSlide(...request);

  /** `isOpening`: somebody opens a project with it, so none is open yet that a new page would lose. */
  private whenLoaded<Name extends AsyncOperation>(name: Name, isOpening = false): EngineOperations[Name] {
    const run = async (...request: unknown[]) => {
      try {
        await this.init();
      } catch (error) {
        if (isOpening) await replaceOutdatedPage();
        throw error;
      }
      const { operations } = this.requireLoaded();
      return (operations[name] as (...values: unknown[]) => Promise<unknown>).apply(operations, request);
    };
    return run as EngineOperations[Name];
  }

  private requireLoaded(): Loaded {
    if (!this.loaded) throw new Error('The engine is not loaded');
    return this.loaded;
  }
}

type AsyncOperation = {
  [Name in keyof EngineOperations]: EngineOperations[Name] extends (...request: never[]) => Promise<unknown>
    ? Name
    : never;
}[keyof EngineOperations];
