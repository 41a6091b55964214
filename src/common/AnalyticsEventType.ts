/** Names of the events in product analytics. */
export const AnalyticsEventType = {
  NAVIGATION: 'Navigation',
  FYX_API_CALLED: 'FYX Api Call',
  YOL_API_CALLED: 'YOL Api Call',
  EVENT: 'Event',
  ERROR: 'Error',
} as const;

export type AnalyticsEventType = (typeof AnalyticsEventType)[keyof typeof AnalyticsEventType];
