/** The names under which screens keep their bottom sheets with the editor store. Any other part opens them by name. */
export const BottomSheetRegisteredModals = {
  PRODUCT_CARD_ATTRIBUTES: 'ProductCardAttributes',
  PRODUCT_CARD_VARIANTS: 'ProductCardVariants',
  PHOTO_GALLERY_GRANT_MORE_PERMISSIONS: 'PhotoGalleryGrantMorePermissions',
  SLIDE_ATTRIBUTE_SELECTOR: 'SlideAttributeSelector',
  CALENDAR_EVENT: 'CalendarEvent',
  TEXT_EDITOR: 'TextEditor',
  /** Comes before `TEXT_EDITOR` while a slide editor is open. */
  SLIDE_TEXT_EDITOR: 'SlideTextEditor',
  SLIDE_EDITOR_OPTIONS: 'SlideEditorOptions',
  SIMPLE_EDITOR_SETTINGS: 'SimpleEditorSettings',
} as const;

export type BottomSheetRegisteredModals =
  (typeof BottomSheetRegisteredModals)[keyof typeof BottomSheetRegisteredModals];
