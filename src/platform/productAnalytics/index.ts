import { appState } from '@/platform/appState';
import { sendToSink } from '@/platform/vendorSink';
import { installationIdFor } from '@/platform/vendorSink/installationId';
import type { ProductAnalyticsClient, ProductAnalyticsOptions, Properties } from './types';

export type { ProductAnalyticsClient } from './types';

/** Background runs make clients of their own beside the living app's, which already tells when it is opened and left. */
let isLifecycleCaptured = false;

/** The vendor's SDK is not linked in; events go to the address in the build settings. */
class DevelopmentClient implements ProductAnalyticsClient {
  private personId: string | undefined;

  constructor(private readonly options: ProductAnalyticsOptions) {
    if (!options.captureAppLifecycleEvents || isLifecycleCaptured) return;
    isLifecycleCaptured = true;
    this.capture('Application Opened', {});
    appState.addListener((state) => {
      if (state === 'active') this.capture('Application Became Active', {});
      if (state === 'background') this.capture('Application Backgrounded', {});
    });
  }

  capture(event: string, properties: Properties): void {
    this.send('capture', { event, properties });
  }

  captureException({ name, message, stack }: Error, properties: Properties): void {
    this.send('capture', { event: '$exception', properties: { ...properties, name, message, stack } });
  }

  identify(userId: string, { set, setOnce }: { readonly set: Properties; readonly setOnce: Properties }): void {
    this.personId = userId;
    this.send('identify', { set, setOnce });
  }

  reset(): void {
    this.personId = undefined;
    this.send('reset', {});
  }

  private send(operation: string, data: Properties): void {
    const person = this.personId ?? installationIdFor('product-analytics');
    sendToSink(this.options.host, operation, {
      key: this.options.apiKey,
      person,
      time: new Date().toISOString(),
      ...data,
    });
  }
}

export const createProductAnalyticsClient = (options: ProductAnalyticsOptions): ProductAnalyticsClient =>
  new DevelopmentClient(options);
