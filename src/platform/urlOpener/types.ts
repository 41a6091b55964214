/** Hands addresses to the system, which opens them in the app that is made for them. */
export interface UrlOpener {
  canOpen(url: string): Promise<boolean>;
  open(url: string): Promise<void>;
}
