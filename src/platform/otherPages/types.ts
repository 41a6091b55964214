/** What was changed in a page and concerns all of them. */
export type PageMessage = 'account' | 'expiry' | 'region' | 'payment';

/** The pages of a browser that show the same app and share its storage. Phones have none. */
export interface OtherPages {
  /** Arrives once everything stored so far can be read there too, as far as it could be stored. */
  tell(message: PageMessage): void;
  /** Each message has one listener, the latest. */
  onMessage(message: PageMessage, listener: () => void): void;
}
