/*
 * Draws one proposition as a card with its thumbnail, name, product and price, and opens it in the
 * editor when pressed. The loading state in the editor store serves as a lock shared by all these
 * cards: while one project opens, a press on any of them does nothing. A press that gets through
 * starts the opening and then logs it, without waiting for the result.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { bestFirst } from '@/common/bestFirst';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { describeOffer } from '@/screens/catalogue/describeOffer';
import type { AutoCreationProposition } from '@/stores/smart/AutoCreationProposition';
import { useStores } from '@/stores/useStores';
import { Icon } from '@/ui/components/pictures/Icon';
import { PriceText } from '@/ui/components/text/PriceText';
import { BodyBold, BodySmallNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { SmartThumbnail } from '../SmartThumbnail';

interface AutoCreationPropositionItemProps {
  proposition: AutoCreationProposition;
  /** In points; else as wide as there is room. */
  width?: number;
  /**
   * Off by default. The width then becomes 0, so the colour of the border has no effect.
   */
  withBorder?: boolean;
}

/** The calendar's cover shows its best photo. */
function getPhotoIds({ photos, variant }: AutoCreationProposition): string[] {
  // Sorting comes before the filter, so the first id belongs to the best photo that is selected,
  // not just to the best one. With photos a, b, c, where b is not selected, a photobook gets a, c;
  // a calendar that ranks them c, b, a gets c, a.
  const isCalendar = variant.editorProductGroup === OfferProductGroup.CALENDAR;
  return (isCalendar ? bestFirst(photos) : photos).filter(({ isSelected }) => isSelected).map(({ id }) => id);
}

export const AutoCreationPropositionItem = observer(function AutoCreationPropositionItem({
  proposition,
  width,
  withBorder = false,
}: AutoCreationPropositionItemProps) {
  const { editorStore, services } = useStores();
  const { color, radius, button } = useTheme();
  const { id, configId, name, product, variant } = proposition;

  // The state is read at the press and not during the render, so the cards needn't render again
  // whenever a project starts or ends loading. For a quick second press to be stopped, the store
  // has to set LOADING before its opening first waits for something.
  const open = () => {
    // The keyboard reaches the card below the progress layer, too.
    if (editorStore.openAutoCreationPropositionLoadingState === LoadingState.LOADING) return;
    // Not awaited, so the event below tells of a project that was asked for, not of one that
    // opened well.
    void editorStore.openAutoCreationProposition(proposition, EditorType.YOL);
    const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.SMART];
    // Without the name, which may tell where the photos were taken.
    const details = { id, configId, variant: variant.toServerJSON() };
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Open AutoCreation proposition', details);
  };

  // The label stands for the whole card, so it has to carry the price as well. "Photobook from
  // June" with the product "Photobook" is read as it is, while "Your summer" becomes "Your summer,
  // Photobook". The price and its two flags come from the same fields of the variant as the
  // visible price, so what is heard and what is seen agree.
  return (
    <Touchable
      accessibilityLabel={describeOffer(
        // Most are named after their product.
        name.includes(product.name) ? name : `${name}, ${product.name}`,
        variant.bestPriceOption.price,
        { isLowest: variant.isPriceRangesAvailable, isPerPiece: variant.isPricedPerPiece },
      )}
      pressedOpacity={0.9}
      onPress={open}
      style={{
        width,
        flexDirection: 'row',
        gap: 16,
        padding: 12,
        borderRadius: radius[2],
        borderWidth: withBorder ? 1 : 0,
        borderColor: color.gray[200],
        backgroundColor: color.white,
      }}
    >
      <SmartThumbnail smartThumbnailProps={proposition} photoIds={getPhotoIds(proposition)} />
      <View style={{ flex: 1, gap: 4 }}>
        <BodyBold numberOfLines={2}>{name}</BodyBold>
        <BodySmallNormal>{product.name}</BodySmallNormal>
        {/* On a narrow phone, and with large text, the button goes below the price. */}
        <View
          style={{
            flexGrow: 1,
            flexDirection: 'row',
            flexWrap: 'wrap',
            alignItems: 'flex-end',
            alignContent: 'flex-end',
            gap: 4,
          }}
        >
          <PriceText
            priceOption={variant.bestPriceOption}
            size="small"
            shouldShowFromPrefix={variant.isPriceRangesAvailable}
            shouldHidePiece={!variant.isPricedPerPiece}
            shouldHidePercent
            revert
          />
          {/* The whole card takes the press. */}
          <View
            style={{
              marginLeft: 'auto',
              width: 40,
              height: 40,
              borderRadius: 20,
              alignItems: 'center',
              justifyContent: 'center',
              backgroundColor: color.brand[200],
            }}
          >
            <Icon name="icon_cart_add" size={22} color={button.primary.text.color} />
          </View>
        </View>
      </View>
    </Touchable>
  );
});
