/** The kind of editor bridge passed to every project operation. */
export const EditorType = {
  YOL: 'YOL',
  /** Declared only: no bridge exists for it, and the editor store refuses it. */
  FYX: 'FYX',
} as const;

export type EditorType = (typeof EditorType)[keyof typeof EditorType];
