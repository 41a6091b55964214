import type { BugsnagErrorTrackingService } from '@/services/errorTracking/BugsnagErrorTrackingService';

/** No remote configuration is in effect: every experiment has the empty value. */
export class FirebaseRemoteConfigExperimentsService {
  constructor(readonly errorTracking: BugsnagErrorTrackingService) {}

  init(): Promise<void> {
    return Promise.resolve();
  }

  setUser(_user: unknown): Promise<void> {
    return Promise.resolve();
  }

  getExperimentValue(_key: string): string {
    return '';
  }
}
