/** Where a project was made. The app has another enumeration of this name. */
export const EditorType = {
  WEB: 'web',
  MOBILE: 'mobile',
} as const;

export type EditorType = (typeof EditorType)[keyof typeof EditorType];
