import { flow, makeAutoObservable } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { id, object } from '@/common/schema';
import { wait } from '@/common/wait';
import { appStore } from '@/platform/appStore';
import { device } from '@/platform/device';
import { isHttpClientError } from '@/platform/http';
import { urlOpener } from '@/platform/urlOpener';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { HttpUtil } from '@/services/api/HttpUtil';
import type { AppServices } from '@/services/AppServices';
import { AppUpdateState } from './AppUpdateState';

const VersionsSchema = object({ requiredVersion: id.or(null), recommendedVersion: id.or(null) });

/** Asks the editor back end which builds it still serves. Rejects on failure. */
export type GetTarnwellAppConfig = () => Promise<{ readonly data: unknown }>;

export interface AppVersionStoreOwner {
  readonly services: Pick<AppServices, 'errorTracking'>;
  /** Of the start-up. A store without one always offers an update. */
  readonly loadingState?: LoadingState;
}

/** Whether the installed build is still good enough for the editor back end. */
export class AppVersionStore {
  appUpdateState: AppUpdateState = AppUpdateState.CURRENT;
  readonly services: AppVersionStoreOwner['services'];
  getTarnwellAppConfig: GetTarnwellAppConfig | undefined = undefined;

  constructor(readonly rootStore: AppVersionStoreOwner) {
    this.services = rootStore.services;
    makeAutoObservable(this, { rootStore: false, services: false, getTarnwellAppConfig: false }, { autoBind: true });
  }

  setup(getTarnwellAppConfig: GetTarnwellAppConfig): void {
    this.getTarnwellAppConfig = getTarnwellAppConfig;
  }

  init = flow(function* (this: AppVersionStore) {
    if (!this.getTarnwellAppConfig) throw new Error('AppVersionStore not setup');
    try {
      const { data } = yield* wait(this.getTarnwellAppConfig());
      const versions = VersionsSchema.read(data);
      if (this.isNewAppVersionGreaterThanCurrent(versions.requiredVersion)) {
        this.appUpdateState = AppUpdateState.UPDATE_REQUIRED;
      } else if (
        // Once the app has opened, the offer would cover what the person does. It waits for the next start.
        this.rootStore.loadingState !== LoadingState.DONE &&
        this.isNewAppVersionGreaterThanCurrent(versions.recommendedVersion)
      ) {
        this.appUpdateState = AppUpdateState.UPDATE_RECOMMENDED;
      }
    } catch (error) {
      this.reportFailedCheck(error);
      this.appUpdateState = AppUpdateState.CURRENT;
    }
  });

  /** Build numbers may come as text, and "99" is less than "120". */
  isNewAppVersionGreaterThanCurrent(version: number | string | null | undefined): boolean {
    return Number(version ?? NaN) > Number(device.buildNumber || NaN);
  }

  markAsSkipped(): void {
    this.appUpdateState = AppUpdateState.CURRENT;
  }

  async goToAppStore(): Promise<void> {
    const { platform, page: link } = appStore;
    try {
      await urlOpener.open(link);
    } catch {
      if (this.appUpdateState !== AppUpdateState.UPDATE_REQUIRED) return;
      const error = new Error('Could not open AppStore or GooglePlay');
      this.services.errorTracking.logError(error, { platform, link, appVersion: device.buildNumber });
    }
  }

  private reportFailedCheck(error: unknown): void {
    const { errorTracking } = this.services;
    if (isHttpClientError(error)) {
      const response = HttpUtil.convertHttpErrorToApiProblem(error);
      ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
    } else {
      errorTracking.logError(error);
    }
  }
}
