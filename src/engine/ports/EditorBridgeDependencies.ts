import type { PhotoLookup } from '@/engine/assets/LibraryActions';

/** What the processes ask of the app that starts them. */
export interface EditorBridgeDependencies {
  /** Empty for a guest. Rejects for a signed-in person who gets none. */
  getSessionId(): Promise<string>;
  /** By the photo's id in the open project. */
  readonly getPhotoInfo: PhotoLookup;
}
