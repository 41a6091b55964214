interface AttributionOptions {
  readonly devKey: string;
  readonly appId: string;
  readonly isDebug: boolean;
  readonly onInstallConversionDataListener: boolean;
  readonly onDeepLinkListener: boolean;
}

export interface DeepLinkResult {
  readonly data?: { readonly deep_link_value?: string; readonly path?: string };
}

/** The mobile attribution vendor. */
export interface Attribution {
  /**
   * Called from two places; only the first call does anything. The start of the app waits for it, so it must not
   * wait for a network.
   */
  init(options: AttributionOptions): Promise<void>;
  getInstallationId(): Promise<string>;
  logEvent(name: string, data: Record<string, unknown>): Promise<void>;
  setCustomerUserId(id: string): void;
  /** The addresses go out as they are, unhashed. */
  setUserEmails(emails: readonly string[], onFailure: (error: unknown) => void): void;
  /** Lets the vendor find out that the app was removed. */
  updateUninstallToken(token: string): void;
  onDeepLink(listener: (result: DeepLinkResult) => void): () => void;
}
