/*
 * Shows a proposition's price as a heading, preceded by the crossed-out strike price when there is
 * one.
 */
import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import type { ProjectProposition } from '@/stores/smart/ProjectProposition';
import { BodySmallNormal, H3 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

export const PropositionPrice = observer(function PropositionPrice({
  proposition: { price, strikePrice, creationVariant },
}: {
  proposition: ProjectProposition;
}) {
  const { gray } = useTheme().color;
  // The suffix is appended to both prices so they stay comparable; it is empty unless the variant
  // is priced per piece.
  const piece = creationVariant.variant.isPricedPerPiece ? `/${t('productCard:pricePiece.text')}` : '';
  return (
    <>
      {strikePrice ? (
        <BodySmallNormal style={{ color: gray[400], textDecorationLine: 'line-through' }}>
          {strikePrice.formattedPrice + piece}
        </BodySmallNormal>
      ) : null}
      <H3>{price.formattedPrice + piece}</H3>
    </>
  );
});
