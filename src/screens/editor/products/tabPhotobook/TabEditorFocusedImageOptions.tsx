/*
 * Lays out four round buttons in a row: edit, move, swap and delete. None of them receives a
 * photo: each calls a method of the store's imageActions, which has to know the focused image by
 * itself.
 */
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { CircleOptionButton } from './CircleOptionButton';

/** What can be done with the photo that was tapped. */
export function TabEditorFocusedImageOptions() {
  // The buttons call the methods through arrow functions, so the methods keep imageActions as
  // their receiver and get no press event as an argument.
  const { imageActions } = useStores().editorStore;
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 32, marginTop: 16 }}>
      <CircleOptionButton
        icon="icon_edit"
        text={t('imageActions:editOptionButton.title')}
        onPress={() => imageActions.editFocusedImage()}
      />
      <CircleOptionButton
        icon="icon_photo_gallery"
        text={t('imageActions:moveAroundOptionButton.title')}
        onPress={() => imageActions.moveFocusedImage()}
      />
      <CircleOptionButton
        icon="icon_swap_photos"
        text={t('imageActions:swapOptionButton.title')}
        onPress={() => imageActions.swapFocusedImage()}
      />
      <CircleOptionButton
        icon="icon_trash"
        text={t('imageActions:deleteOptionButton.title')}
        onPress={() => imageActions.deleteFocusedImage()}
      />
    </View>
  );
}
