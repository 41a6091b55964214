/*
 * Writes the price of an add-on, with the former price struck through in front of it when there is
 * one.
 */
import type { Price } from '@/common/offer/Price';
import { BodySmallBold, BodySmallNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface AddonPriceProps {
  price: Price;
  /** Before a reduction. */
  oldPrice?: Price | null;
  withCurrency?: boolean;
}

/** Nothing for an add-on that is free. */
export function AddonPrice({ price, oldPrice, withCurrency = false }: AddonPriceProps) {
  const { gray } = useTheme().color;
  // This comes before the old price is looked at, so an add-on reduced to zero shows neither
  // amount.
  if (price.value === 0) return null;
  const write = (amount: Price) => (withCurrency ? amount.formattedPrice : amount.toString);
  return (
    <>
      {oldPrice ? (
        <BodySmallNormal style={{ color: gray[400], textDecorationLine: 'line-through' }}>
          {write(oldPrice)}
        </BodySmallNormal>
      ) : null}
      <BodySmallBold>{write(price)}</BodySmallBold>
    </>
  );
}
