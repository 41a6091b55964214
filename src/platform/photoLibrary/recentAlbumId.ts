/** The album of all photos, which comes first. The app names it. */
export const recentAlbumId = 'recent';
