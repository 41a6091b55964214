/*
 * Draws a price with an optional prefix and, if there is an old price, a second row with that one
 * struck through and the percentage off. The prices bring their own formatted texts, and only the
 * translated words around them are added here. The size picks the style of the new price and of
 * the prefix, while the old price looks the same in all sizes.
 */
import { Text, View } from 'react-native';
import { t } from '@/i18n/t';
import type { TextStyleName } from '@/ui/theme/AppTheme';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { BodySmallBold, BodySmallNormal, CaptionNormal } from './Typography';

/** What the line needs of a price. */
interface Price<Other = unknown> {
  readonly formattedPrice: string;
  /**
   * Asked of the old price, with the new one as the argument.
   */
  getFormattedPercentageOffNewPrice(price: Other): string;
}

type Size = 'small' | 'medium' | 'large';

/**
 * A price type has to accept its own kind for comparison, so both prices of an option share one
 * type.
 */
interface PriceTextProps<P extends Price<P>> {
  priceOption: { readonly price: P; readonly strikePrice?: P | null };
  size?: Size;
  shouldShowFromPrefix?: boolean;
  shouldHidePiece?: boolean;
  shouldHidePercent?: boolean;
  /** Puts the old price above the new one and aligns both to the left. */
  revert?: boolean;
}

const priceStyles: Record<Size, TextStyleName> = { small: 'bodyBold', medium: 'h3', large: 'h1' };

export function PriceText<P extends Price<P>>({
  priceOption: { price, strikePrice },
  size = 'medium',
  shouldShowFromPrefix,
  shouldHidePiece,
  shouldHidePercent = false,
  revert = false,
}: PriceTextProps<P>) {
  const { color, text } = useTheme();
  const Prefix = size === 'small' ? CaptionNormal : BodySmallNormal;
  // Goes behind both prices, so that old and new are read for the same unit. It shows unless the
  // caller hides it.
  const piece = shouldHidePiece ? '' : `/${t('productCard:pricePiece.text')}`;

  // `revert` only turns the direction of the column: the new price stays the first child.
  return (
    <View
      style={[
        { maxWidth: '100%' },
        revert ? { flexDirection: 'column-reverse', alignItems: 'flex-start' } : { alignItems: 'center' },
      ]}
    >
      {/* Where there is no room, as for large text, the price goes below the prefix. */}
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' }}>
        {shouldShowFromPrefix ? (
          <Prefix style={{ alignSelf: 'flex-end', paddingBottom: size === 'large' ? 2.5 : 1, marginRight: 4 }}>
            {t('productCard:priceFrom.text')}
          </Prefix>
        ) : null}
        <Text style={[text[priceStyles[size]], { flexShrink: 1 }]}>{price.formattedPrice + piece}</Text>
      </View>
      {strikePrice ? (
        <View style={{ flexDirection: 'row', alignItems: 'baseline' }}>
          <BodySmallNormal style={{ textDecorationLine: 'line-through', color: color.gray[400], marginTop: 4 }}>
            {strikePrice.formattedPrice + piece}
          </BodySmallNormal>
          {shouldHidePercent ? null : (
            <BodySmallBold style={{ color: color.brand[300], marginLeft: 4 }}>
              {strikePrice.getFormattedPercentageOffNewPrice(price)}
            </BodySmallBold>
          )}
        </View>
      ) : null}
    </View>
  );
}
