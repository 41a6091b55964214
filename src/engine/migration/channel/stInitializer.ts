import type { ChannelClock } from './ChannelClock';
import { ST } from './ST';
import { STConfig } from './STConfig';
import { STInterceptor } from './STInterceptor';
import { STModel } from './STModel';
import { WebViewInterceptor } from './WebViewInterceptor';

export type ChannelSettings = {
  /** The remote page's address. */
  uri: string;
  clock: ChannelClock;
};

/**
 * Builds the request channel. The web view's host registers once, when it is mounted, so a later start of the engine
 * must hand in the channel before it: the new one then goes on with the mounted web view and with what is pending.
 */
export function stInitializer({ uri, clock }: ChannelSettings, previous?: ST | null): ST {
  const model = previous?.model ?? new STModel();
  return new ST(model, new WebViewInterceptor(model), new STInterceptor(model), new STConfig(model, uri), clock);
}
