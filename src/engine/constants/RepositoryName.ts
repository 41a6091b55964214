/** Where an image comes from: `FileData.repository`. */
export const RepositoryName = {
  USER_MEDIA: 'userMedia',
  VIRTUAL_USER_MEDIA: 'virtualUserMedia',
  THEME_PHOTO: 'themePhoto',
  BACKGROUND: 'background',
} as const;

export type RepositoryName = (typeof RepositoryName)[keyof typeof RepositoryName];
