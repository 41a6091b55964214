/** Ids of the albums that the app makes itself. */
export const VirtualAlbumIds = {
  /** The photos of an automatically created project. */
  AUTO_CREATION: '89348943jhdsjh23-AutoCreation-FYX',
} as const;
