import { MultiAnalyticsService } from './analytics/MultiAnalyticsService';
import { HttpApiService } from './api/HttpApiService';
import { BugsnagErrorTrackingService } from './errorTracking/BugsnagErrorTrackingService';
import { FirebaseRemoteConfigExperimentsService } from './experiments/FirebaseRemoteConfigExperimentsService';
import { LocalNotificationService } from './localNotifications/LocalNotificationService';
import { MediaLibraryService } from './mediaLibrary/MediaLibraryService';
import { PhotoAnalyserService } from './photoAnalyser/PhotoAnalyserService';
import { KeyValueStorageService } from './storage/KeyValueStorageService';

export interface AppServices {
  readonly storage: KeyValueStorageService;
  readonly errorTracking: BugsnagErrorTrackingService;
  readonly experiments: FirebaseRemoteConfigExperimentsService;
  readonly analytics: MultiAnalyticsService;
  readonly api: HttpApiService;
  readonly mediaLibrary: MediaLibraryService;
  readonly photoAnalyser: PhotoAnalyserService;
  readonly localNotifications: LocalNotificationService;
}

/** Fresh services for the app or for one background run. The crash reporter has to start before its listeners. */
export function createAppServices(): AppServices {
  const storage = new KeyValueStorageService();
  const errorTracking = new BugsnagErrorTrackingService();
  const experiments = new FirebaseRemoteConfigExperimentsService(errorTracking);
  const analytics = new MultiAnalyticsService(errorTracking);
  return {
    storage,
    errorTracking,
    experiments,
    analytics,
    api: new HttpApiService(analytics),
    mediaLibrary: new MediaLibraryService(),
    photoAnalyser: new PhotoAnalyserService(),
    localNotifications: new LocalNotificationService(storage),
  };
}
