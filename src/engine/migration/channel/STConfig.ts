import type { ChannelWebView, STModel } from './STModel';

/** What the web view's host needs: the page's address, and whom to tell how the page is doing. */
export class STConfig {
  constructor(
    readonly model: STModel,
    readonly uri: string,
  ) {}

  getSource(): { uri: string } {
    return { uri: this.uri };
  }

  onComponentMount(webViewRef: ChannelWebView | null): void {
    this.model.webViewRef = webViewRef;
  }

  onContentLoaded(): void {
    this.model.isContentLoaded = true;
  }
}
