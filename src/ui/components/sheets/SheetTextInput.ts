/** Keeps an open sheet above the keyboard while the field is focused. */
export { BottomSheetTextInput as SheetTextInput } from '@gorhom/bottom-sheet';
