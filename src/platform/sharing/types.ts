export interface Sharing {
  /** Opens the system's sheet for a file of the app. */
  shareFile(uri: string, dialogTitle: string): Promise<void>;
  shareText(text: string, title: string, dialogTitle: string): Promise<void>;
}
