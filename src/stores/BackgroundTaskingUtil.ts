import { type AppServices, createAppServices } from '@/services/AppServices';
import { PhotoPermissions } from './photo/PhotoPermissions';
import { PhotoSync } from './photo/PhotoSync';
import { RootStore } from './RootStore';

interface BackgroundTask {
  readonly taskId: string;
  readonly executor: () => Promise<void>;
}

/**
 * Work without screens. Each run has services and stores of its own, also beside the living app, and shares
 * with it only what is stored and what the whole process shares.
 */
export const BackgroundTaskingUtil = {
  get tasksList(): BackgroundTask[] {
    return [
      { taskId: 'GENERATE-PROPOSITIONS-TASK', executor: () => BackgroundTaskingUtil.generatePropositionsExecutor() },
      { taskId: 'PHOTO-SYNC-TASK', executor: () => BackgroundTaskingUtil.photoSynchronizationExecutor() },
    ];
  },

  initServices: (): AppServices => createAppServices(),

  async photoSynchronizationExecutor(): Promise<void> {
    const services = BackgroundTaskingUtil.initServices();
    try {
      const permissions = new PhotoPermissions(services);
      await permissions.getPermissions();
      if (permissions.isNoneAccessGranted) return;
      await new PhotoSync(services, permissions, true).sync();
    } catch (logReason) {
      services.errorTracking.logWarning(new Error('photoSynchronizationExecutor'), { logReason });
    }
  },

  async generatePropositionsExecutor(): Promise<void> {
    const services = BackgroundTaskingUtil.initServices();
    let rootStore: RootStore | undefined;
    try {
      rootStore = new RootStore(services, { isBackgroundRun: true });
      const { configStore, authStore, userStore, smartStore } = rootStore;
      await configStore.init();
      await authStore.init();
      await userStore.init();
      // Without the account the propositions would go to the guest's store.
      if (authStore.isSignedIn && !userStore.user) return;
      await smartStore.init();
      await smartStore.autoCreation.waitForRun();
    } catch (logReason) {
      services.errorTracking.logWarning(new Error('generatePropositionsExecutor'), { logReason });
    } finally {
      rootStore?.dispose();
    }
  },
};
