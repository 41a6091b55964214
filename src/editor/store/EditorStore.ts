import { flow, makeAutoObservable } from 'mobx';
import type { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { Variant } from '@/common/offer/Variant';
import { HttpYolEditorApi, type TarnwellAppConfig } from '@/editor/api/HttpYolEditorApi';
import { YolEditorBridge } from '@/editor/bridge/YolEditorBridge';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import type { AppServices } from '@/services/AppServices';

/** What the editor asks of the other stores. */
export interface EditorStoreDependencies {
  /** Empty for a guest. Rejects for a signed-in person who gets none. */
  getSessionId(): Promise<string>;
  readonly photoStore: {
    readonly selection: { dispose(): void; getPhotosLimit: () => { readonly min: number; readonly max: number } };
  };
  readonly myProjectsStore: object;
  /** When the back end refuses a session id with 401, forget it, ask for another and repeat the call once. */
  readonly authStore: { readonly isSignedIn: boolean; forgetTarnwellSessionId(): void };
  readonly configStore: object;
  readonly cartStore: object;
  readonly offerStore: object;
  readonly smartStore: object;
}

interface EditorStoreOptions {
  readonly services: Pick<AppServices, 'analytics' | 'errorTracking' | 'storage'>;
  /** Such a run must leave the document engine of the living app as it is. */
  readonly isBackgroundRun: boolean;
  readonly appVersionStore: { setup(getConfig: () => Promise<{ readonly data: TarnwellAppConfig }>): void };
  readonly dependencies: EditorStoreDependencies;
}

const notBuilt = () => Promise.reject(new Error('The editor holds no projects yet'));

/** The project that is open in the editor. None can be opened yet. */
export class EditorStore {
  openNewProjectLoadingState: LoadingState = LoadingState.DONE;
  fetchConfigurationOptionsLoadingState: LoadingState = LoadingState.DONE;
  createNewProjectLoadingState: LoadingState = LoadingState.DONE;
  openAutoCreationPropositionLoadingState: LoadingState = LoadingState.DONE;
  readonly services: EditorStoreOptions['services'];
  readonly dependencies: EditorStoreDependencies;
  readonly bridge: YolEditorBridge;

  constructor({ services, isBackgroundRun, appVersionStore, dependencies }: EditorStoreOptions) {
    this.services = services;
    this.dependencies = dependencies;
    // Without a project there are no photos to look up.
    this.bridge = new YolEditorBridge({ isBackgroundRun, getPhotoInfo: () => undefined });
    const api = new HttpYolEditorApi();
    appVersionStore.setup(() => api.getTarnwellAppConfig());
    makeAutoObservable(this, { services: false, dependencies: false, bridge: false }, { autoBind: true });
  }

  get isEditorMounted(): boolean {
    return false;
  }

  setFetchConfigurationOptionsLoadingState(state: LoadingState): void {
    this.fetchConfigurationOptionsLoadingState = state;
  }

  setCreateNewProjectLoadingState(state: LoadingState): void {
    this.createNewProjectLoadingState = state;
  }

  setAutoCreationPropositionLoadingState(state: LoadingState): void {
    this.openAutoCreationPropositionLoadingState = state;
  }

  /** No project comes of it yet; photos can be chosen already. */
  // oxlint-disable-next-line require-yield -- screens start it as a flow
  openNewProject = flow(function* (this: EditorStore, _variant: Variant) {
    const { selection } = this.dependencies.photoStore;
    selection.dispose();
    selection.getPhotosLimit = () => ({ min: 1, max: 60 });
    toast.show({ type: 'info', text1: 'Designing is not available yet.', text2: 'You can already choose photos.' });
    router.navigate('/editor/photo-gallery');
  });

  uploadPhotoToCloud(_projectId: string, _photo: unknown, _overwrite: boolean, _editorType: EditorType): Promise<void> {
    return notBuilt();
  }

  getPhotosFromCloudForProject(_projectId: string, _editorType: EditorType): Promise<unknown> {
    return notBuilt();
  }

  getAllSelectedPhotosInProject(_projectId: string, _editorType: EditorType): Promise<unknown> {
    return notBuilt();
  }

  getInstanceConfiguration(_projectId: string, _editorType: EditorType): Promise<unknown> {
    return notBuilt();
  }
}
