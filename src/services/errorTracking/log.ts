import type { BugsnagErrorTrackingService } from './BugsnagErrorTrackingService';

let errorTracking: Pick<BugsnagErrorTrackingService, 'addBreadCrumb'> | undefined;

export const log = {
  setup(service: Pick<BugsnagErrorTrackingService, 'addBreadCrumb'>): void {
    errorTracking = service;
  },

  /** Debug texts; this build keeps none. */
  d(..._texts: unknown[]): void {},

  /** Leaves a breadcrumb for later reports. */
  v(message: string, data?: unknown): void {
    errorTracking?.addBreadCrumb(message, data);
  },
};
