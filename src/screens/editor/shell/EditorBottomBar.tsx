/*
 * Shows the size of the project and the buttons that lead on: more photos, calendar events or the
 * order. Which of them appear follows from the product type, the number of used photos and whether
 * there are any pictures yet. The bar observes the store, so the buttons change as photos are
 * added or removed.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { EditorMode } from '@/common/EditorMode';
import { ProductType } from '@/engine/constants/ProductType';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { Icon } from '@/ui/components/pictures/Icon';
import { BodyBold, BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useOpenGallery } from './useOpenGallery';
import { useSubmitOrder } from './useSubmitOrder';

/**
 * Products whose bar shows neither a number of photos nor of pages.
 */
const withoutCount = [ProductType.SIMPLE_PRODUCT, ProductType.CANVAS, ProductType.CALENDAR];

/** How large the project is, and the ways on from it. */
export const EditorBottomBar = observer(function EditorBottomBar() {
  const { editorStore } = useStores();
  const { project, presentation, photosLimits, mode } = editorStore;
  const openGallery = useOpenGallery();
  const { submitOrder } = useSubmitOrder();
  // Stands below the hooks, which have to run in the same order on each render, even before a
  // project is open.
  if (!project || !presentation) return null;

  // Without pictures there is nothing to order, so adding photos is the primary button. With
  // pictures it steps back to an outline and the order button appears.
  const { hasPictures } = presentation;
  const isCalendar = editorStore.isProductType(ProductType.CALENDAR);
  // For a calendar with pictures, the events button takes the place of the one for photos, even
  // below the limit. With 1 of 10 photos it shows events and the order.
  const hasEvents = isCalendar && hasPictures;
  return (
    <BottomBar style={{ flexDirection: 'column', alignItems: 'stretch' }}>
      {editorStore.isProductType(withoutCount) ? null : <Count />}
      <View style={{ flexDirection: 'row', gap: 12 }}>
        {/* A print that is ordered three times counts three times. */}
        {presentation.numberOfUsedPhotos < photosLimits.max && !hasEvents ? (
          <Button
            type={hasPictures ? 'outline' : 'primary'}
            leftIcon={<AddIcon type={hasPictures ? 'outline' : 'primary'} />}
            title={t('editor:addMorePhotosButton.title')}
            onPress={openGallery}
            {...shared}
          />
        ) : null}
        {hasEvents ? (
          <Button
            type="outline"
            leftIcon={<AddIcon type="outline" />}
            title={t('editor:eventsButton.title')}
            onPress={() => router.navigate('/editor/presentation/calendar-events-list')}
            {...shared}
          />
        ) : null}
        {hasPictures ? (
          <Button
            title={t(mode === EditorMode.EDIT_FROM_CART ? 'editor:addToCart.title.edit' : 'editor:addToCart.title.new')}
            onPress={() => submitOrder()}
            {...shared}
          />
        ) : null}
      </View>
    </BottomBar>
  );
});

/** Half of a narrow phone is too short for one line of some languages. */
const shared = { style: { flex: 1 }, numberOfLines: 2 };

/** Smaller than usual, for the same reason. */
const AddIcon = ({ type }: { type: 'outline' | 'primary' }) => (
  <Icon name="add" size={20} color={useTheme().button[type].text.color} />
);

/**
 * Prints are counted by photos and other products by pages: 9 photos in a project of 24 pages show
 * 9 for prints, but 24 for a book.
 */
const Count = observer(function Count() {
  const { editorStore } = useStores();
  const isPrints = editorStore.isProductType(ProductType.PRINTS);
  // The empty object keeps this from throwing without a presentation, and the number is then left
  // blank.
  const { numberOfUsedPhotos, numberOfPages } = editorStore.presentation ?? {};
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
      <BodyNormal>{t(isPrints ? 'editor:numberOfPhotos.text' : 'editor:numberOfPages.text')}</BodyNormal>
      <BodyBold testID="editor-count">{isPrints ? numberOfUsedPhotos : numberOfPages}</BodyBold>
    </View>
  );
});
