/*
 * Draws one list tile for either a shop product or a campaign product. Both kinds are first mapped
 * to the same Tile shape, so the markup doesn't need to know which one it got. That shape feeds
 * the pictures, the name and price row, the description and the accessibility label, and its
 * reference decides what a press opens.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { ImageSource } from '@/common/offer/ImageSource';
import type { Price } from '@/common/offer/Price';
import type { CampaignProduct } from '@/stores/offer/Campaign';
import type { OfferProduct } from '@/stores/offer/OfferProduct';
import { OfferReference, OfferTarget } from '@/stores/offer/OfferReference';
import { useStores } from '@/stores/useStores';
import { PriceText } from '@/ui/components/text/PriceText';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodyBold, CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { describeOffer } from './describeOffer';
import { openOfferReference } from './openOfferReference';
import { ProductTileMedia } from './ProductTileMedia';

/**
 * The flag discriminates the union: with true, campaign is required and product is ruled out, and
 * otherwise the reverse. That lets the component pick the mapper without a cast.
 */
type OfferProductListItemProps = {
  /** The position in the list. */
  index: number;
} & (
  | { product: OfferProduct; isCampaignProduct?: false; campaign?: undefined }
  | { campaign: CampaignProduct; isCampaignProduct: true; product?: undefined }
);

/** What the tile shows of either kind of product. */
interface Tile {
  readonly name: string;
  readonly images: readonly ImageSource[];
  /**
   * Campaign products don't have one.
   */
  readonly badge?: ImageSource;
  /**
   * Puts the "from" prefix before the price and marks it as the lowest in the accessibility label.
   */
  readonly isPriceRangesAvailable: boolean;
  readonly price: Price;
  /**
   * Null and undefined both mean no crossed-out price, and then no percentage either.
   */
  readonly strikePrice?: Price | null;
  /**
   * An empty text leaves out its line, so the tile gets shorter.
   */
  readonly description: string;
  /**
   * Passed on to the pictures only together with a strike price, so a reduction doesn't appear
   * without the price it is measured against.
   */
  readonly percentageOff?: string;
  /** What a press opens. */
  readonly reference: OfferReference;
}

/**
 * Price and strike price come from the same price option, so the two belong together. The
 * reference points at the product itself.
 */
const describeProduct = (product: OfferProduct): Tile => ({
  name: product.name,
  images: product.introductionImages,
  badge: product.badge,
  isPriceRangesAvailable: product.isPriceRangesAvailable,
  price: product.bestPriceOption.price,
  strikePrice: product.bestPriceOption.strikePrice,
  description: product.introduction,
  percentageOff: product.formattedPercentageOffBestPriceOption,
  reference: new OfferReference({ id: product.id, offerTarget: OfferTarget.Product }),
});

/**
 * The reference is the campaign product's own and can have another kind of target than a product,
 * which is why the press handler tests it.
 */
const describeCampaignProduct = (product: CampaignProduct): Tile => ({
  name: product.name,
  images: product.images,
  isPriceRangesAvailable: false,
  price: product.minimalPrice,
  description: product.description,
  reference: product.offerReference,
});

/** The tile of a product in a category, or of a campaign. */
export const OfferProductListItem = observer(function OfferProductListItem(props: OfferProductListItemProps) {
  const { offerStore } = useStores();
  const { color, radius } = useTheme();
  // Mapped anew on each render, inside the observer, so the observable fields read here redraw the
  // tile when they change.
  const tile = props.isCampaignProduct ? describeCampaignProduct(props.campaign) : describeProduct(props.product);

  // The offer is read at the press rather than at the render, so the one the store holds at that
  // moment is used.
  const open = () => {
    // A campaign on a tile would lead back to where the person is.
    if (tile.reference.offerTarget !== OfferTarget.Campaign) openOfferReference(offerStore.offer, tile.reference);
  };

  return (
    <Touchable
      accessibilityLabel={describeOffer(tile.name, tile.price, { isLowest: tile.isPriceRangesAvailable })}
      pressedOpacity={0.9}
      onPress={open}
      style={{
        backgroundColor: color.white,
        borderWidth: 1,
        borderColor: color.gray[200],
        borderRadius: radius[2],
        boxShadow: '0px 3px 4px rgba(0, 0, 0, 0.06)',
        padding: 8,
      }}
    >
      <ProductTileMedia
        images={tile.images}
        badge={tile.badge}
        percentageOff={tile.strikePrice ? tile.percentageOff : undefined}
      />
      <View style={{ padding: 8, gap: 4 }}>
        {/* Large text takes the price below the name. */}
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, alignItems: 'baseline' }}>
          <BodyBold style={{ flexGrow: 1, flexShrink: 1, flexBasis: '40%' }}>{tile.name}</BodyBold>
          <View style={{ flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, alignItems: 'baseline' }}>
            <PriceText
              size="small"
              shouldHidePiece
              shouldShowFromPrefix={tile.isPriceRangesAvailable}
              priceOption={{ price: tile.price }}
            />
            {tile.strikePrice ? (
              <CaptionNormal style={{ color: color.gray[400], textDecorationLine: 'line-through' }}>
                {tile.strikePrice.toString}
              </CaptionNormal>
            ) : null}
          </View>
        </View>
        {tile.description ? <CaptionNormal>{tile.description}</CaptionNormal> : null}
      </View>
    </Touchable>
  );
});
