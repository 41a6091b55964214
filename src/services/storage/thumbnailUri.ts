import { fileSystem } from '@/platform/fileSystem';

/**
 * Where the picture of a project is kept that the list of kept projects shows. It is replaced, never renamed; yet the
 * folder moves with each update of the app on iPhones, so the address is not to be stored.
 */
export const getThumbnailUri = (projectId: string): string => `${fileSystem.documentsUri}${projectId}-thumbnail.jpg`;

/** Ids come with links too. One that an address would read as something else could name another file. */
export const isFileName = (projectId: string): boolean =>
  projectId === encodeURIComponent(projectId) && !projectId.includes('..');
